import type { ImageStyle, StyleProp } from 'react-native';
import { getImageSource, getImagesForItem, type ImageFormat } from '@/app/content/pictures';
import { roleOr } from '@/app/design/basics/roleOr';
import { getPrimaryColor } from '@/app/design/church/colors';
import { useTheme } from '@/app/design/theme/useTheme';
import type { RowProps } from '@/app/navigation/rowProps';
import { CachedPicture } from '@/platform/picture';
import type { PictureSource } from '@/platform/picture/types';
import { BusyReportingImage } from './BusyReportingImage';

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

/** The picture that stands for a row: its own, or the next best. */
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
