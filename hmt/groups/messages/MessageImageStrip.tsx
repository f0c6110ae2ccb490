// The photos of a message that is being written.
import { StyleSheet } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { useTheme } from '@/hmt/core/host/theme';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { LoadingIndicator } from '@/hmt/kit/primitives/LoadingIndicator';
import { ScreenScrollView } from '@/hmt/kit/primitives/ScreenScrollView';
import { CachedPicture } from '@/platform/ui/picture';
import type { ComposedImage } from './imageUploads';

interface Props {
  images: readonly ComposedImage[];
  /** Gets the URI of a photo whose upload failed. */
  onRetry(uri: string): void;
  onRemove(uri: string): void;
}

export function MessageImageStrip({ images, onRetry, onRemove }: Props) {
  if (!images.length) return null;
  return (
    <ScreenScrollView
      borderTop
      contentContainerStyle={styles.content}
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
    >
      {images.map((image, index) => (
        <Thumbnail
          key={image.uri}
          image={image}
          name={`photo ${index + 1}`}
          onRemove={onRemove}
          onRetry={onRetry}
        />
      ))}
    </ScreenScrollView>
  );
}

interface ThumbnailProps extends Omit<Props, 'images'> {
  image: ComposedImage;
  name: string;
}

function Thumbnail({ image: { uri, isLoading, docId }, name, onRetry, onRemove }: ThumbnailProps) {
  const { white } = useTheme().colors;
  const hasFailed = !isLoading && !docId;
  return (
    <Box height={SIZE} width={SIZE}>
      <CachedPicture
        accessibilityLabel={name}
        source={{ uri }}
        style={[styles.picture, isLoading && styles.loading]}
      />
      {isLoading && (
        <Box backgroundColor={Color.whiteAlpha50} borderRadius fullScreen>
          <LoadingIndicator color={Color.greyDark200} variant="overlay" />
        </Box>
      )}
      {hasFailed && (
        <Touchable
          accessibilityLabel={`Upload ${name} again`}
          activeType="opacity"
          backgroundColor={Color.blackAlpha60}
          borderRadius
          center
          fullScreen
          onPress={() => onRetry(uri)}
        >
          <IconButton diameter={24} name="Refresh" />
          <KitText color={Color.white} marginTop="xs" type="text12">
            Not Uploaded
          </KitText>
        </Touchable>
      )}
      <Box bottom={-6} position="absolute" right={-6}>
        <Touchable
          accessibilityLabel={`Remove ${name}`}
          activeType="opacity"
          backgroundColor={Color.greyDark200}
          borderColor={white}
          borderWidth={1}
          center
          circularDiameter={24}
          onPress={() => onRemove(uri)}
        >
          <IconButton diameter={12} name="Close" />
        </Touchable>
      </Box>
    </Box>
  );
}

const SIZE = 88;

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  content: { gap: 12, padding: 16 },
  picture: { width: SIZE, height: SIZE, borderRadius: 4 },
  loading: { opacity: 0.5 },
});
