// The props that the item headers have in common.
import type { Settings } from '@/app/design/church/settings';
import type { ImageSet } from '@/app/lists/pictures';

export interface TitleProps {
  title?: string | null;
  subtitle?: string | null;
  /** Limits the title and the subtitle separately. */
  numberOfLines?: number;
}

export interface PictureHeaderProps extends TitleProps {
  itemImages?: ImageSet[] | null;
  itemParentImages?: ImageSet[] | null;
  placeholderImageUrl?: string | null;
  settings: Settings;
}

/** The candidates for a header's picture. */
export interface HeaderImageProps {
  images?: ImageSet[] | null;
  parentImages?: ImageSet[] | null;
  isAudio?: boolean;
  videoThumbUrl?: string | null;
  placeholderImageUrl?: string | null;
  settings: Settings;
}

export const getHeaderImageProps = (header: PictureHeaderProps): HeaderImageProps => ({
  images: header.itemImages,
  parentImages: header.itemParentImages,
  placeholderImageUrl: header.placeholderImageUrl,
  settings: header.settings,
});
