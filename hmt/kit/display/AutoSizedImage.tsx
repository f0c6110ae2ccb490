// A remote picture that is as high as its width asks for.
import { type ReactNode, useState } from 'react';
import { type DimensionValue, type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { CachedPicture } from '@/platform/ui/picture';

interface Props {
  uri: string;
  /** All the room there is, by default. */
  width?: DimensionValue;
  /** Keeps a picture that is smaller than `width` at its own size. */
  hasDynamicDimensions?: boolean;
  /** Shown while the picture is loading. */
  renderLoader?: () => ReactNode;
  style?: StyleProp<ImageStyle>;
  accessibilityLabel?: string;
}

/** The aspect ratio of a picture that hasn't loaded yet. */
const PROVISIONAL_ASPECT_RATIO = 16 / 9;

/** Collapses if the picture can't be loaded. */
export const AutoSizedImage = (props: Props) => <Picture key={props.uri} {...props} />;

function Picture({
  uri,
  width = '100%',
  hasDynamicDimensions = false,
  renderLoader,
  style,
  accessibilityLabel,
}: Props) {
  const [size, setSize] = useState<{ width: number; height: number }>();
  const [hasFailed, setHasFailed] = useState(false);
  if (hasFailed || !uri) return null;
  const aspectRatio = size?.height ? size.width / size.height : PROVISIONAL_ASPECT_RATIO;
  return (
    <View style={{ width, maxWidth: hasDynamicDimensions ? size?.width : undefined }}>
      <CachedPicture
        accessibilityLabel={accessibilityLabel}
        onError={() => setHasFailed(true)}
        onLoad={setSize}
        source={{ uri }}
        style={[styles.picture, { aspectRatio }, style]}
      />
      {!size && <View style={StyleSheet.absoluteFill}>{renderLoader?.()}</View>}
    </View>
  );
}

const styles = StyleSheet.create({ picture: { width: '100%' } });
