import type { ImageStyle, StyleProp } from 'react-native';
import { roleOr } from '@/app/design/basics/roleOr';
import { getPrimaryColor } from '@/app/design/church/colors';
import { useTheme } from '@/app/design/theme/useTheme';
import { getImageSource, getImagesForItem, type ImageFormat } from '@/app/lists/pictures';
import { CachedPicture } from '@/platform/ui/picture';
import type { PictureSource } from '@/platform/ui/picture/types';
import { BusyReportingImage } from './BusyReportingImage';
import type { RowProps } from './rowProps';

interface Props {
  row: RowProps;
  format: ImageFormat;
  /** Shown while the picture is on its way. */
  placeholder: PictureSource;
  style: StyleProp<ImageStyle>;
}

const listOf = (images: unknown) => {
  const first = getImagesForItem(images);
  return first && [first];
};

/** A row's image: its own, or the best fallback. */
export function RowPicture({ row, format, placeholder, style }: Props) {
  const { primary } = useTheme().themeColors;
  const { images, parentImages, isAudio, settings } = row;
  const Picture = row.capturingScreenshot ? BusyReportingImage : CachedPicture;
  // The app's own picture for recordings is see-through.
  const ground = isAudio &&
    !images && { backgroundColor: roleOr(primary.background, getPrimaryColor(settings)) };
  return (
    <Picture
      source={getImageSource({ ...row, images: listOf(images), parentImages: listOf(parentImages) }, format)}
      placeholder={placeholder}
      recyclingKey={row.uuid}
      style={[style, ground]}
    />
  );
}
