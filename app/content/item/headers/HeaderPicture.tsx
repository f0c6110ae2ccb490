// The picture of an item header: the item's own, or the best fallback.
import type { ImageStyle, StyleProp } from 'react-native';
import { roleOr } from '@/app/design/basics/roleOr';
import { getPrimaryColor } from '@/app/design/church/colors';
import { useTheme } from '@/app/design/theme/useTheme';
import { getImageSource, placeholderImages } from '@/app/lists/pictures';
import { CachedPicture } from '@/platform/ui/picture';
import type { HeaderImageProps } from './headerProps';

interface Props extends HeaderImageProps {
  format: 'lmw' | 'sqr';
  /** Selects the placeholder that is shown while the picture loads. */
  placeholderHeight: number;
  style: StyleProp<ImageStyle>;
}

export function HeaderPicture({ format, placeholderHeight, style, settings, ...candidates }: Props) {
  const { primary } = useTheme().themeColors;
  // The packaged audio artwork is transparent, so it needs a color behind it and no placeholder.
  const isAudioArtwork = candidates.isAudio && !candidates.images?.[0]?.[format];
  return (
    <CachedPicture
      source={getImageSource(candidates, format)}
      placeholder={isAudioArtwork ? null : placeholderImages.getImageDefaultSourceFromApp(placeholderHeight)}
      style={[
        style,
        isAudioArtwork && { backgroundColor: roleOr(primary.background, getPrimaryColor(settings)) },
      ]}
      testID="HeaderPicture"
    />
  );
}
