// Picks an item's image, and the placeholder for one that is missing or still loading.

import { Metrics } from '@/app/design/tokens/metrics';
import * as Images from '@/app/images/images';
import { Templates } from '@/app/navigation/names';
import { readImages } from '@/app/storage/content/readImages';
import type { PictureSource } from '@/platform/ui/picture/types';

/** The renditions of a picture: wide, square, as it was taken, for links from elsewhere. */
export const ImageFormat = { LMW: 'lmw', SQR: 'sqr', NAT: 'nat', OG: 'og' } as const;

/** Home cards have a rendition of their own. */
export type ImageFormat = (typeof ImageFormat)[keyof typeof ImageFormat] | 'dhs';

/** The addresses of one picture's renditions. */
export type ImageSet = Partial<Record<ImageFormat, string | null>>;

interface ItemImages {
  images?: ImageSet[] | null;
  parentImages?: ImageSet[] | null;
  isAudio?: boolean;
  videoThumbUrl?: string | null;
  /** The church's own. */
  placeholderImageUrl?: string | null;
}

/** The picture of an item, square unless another rendition is wanted. */
export function getImageSource(
  { images, parentImages, isAudio, videoThumbUrl, placeholderImageUrl }: ItemImages,
  format: ImageFormat = ImageFormat.SQR,
): PictureSource {
  const own = images?.[0]?.[format];
  const uri = isAudio ? own : own || videoThumbUrl || parentImages?.[0]?.[format] || placeholderImageUrl;
  if (uri) return { uri };
  return isAudio ? Images.audioCardDefaultTrans : defaultImagesFromApp[format];
}

const isEmpty = (value: unknown) =>
  !value || (typeof value === 'object' && Object.keys(value as object).length === 0);

/** As a bookmark keeps them. */
export const stringifyItemImages = (images?: string | ImageSet | ImageSet[] | null): string | null => {
  if (typeof images === 'string') return images;
  return isEmpty(images) ? null : JSON.stringify(images);
};

/** The first picture of what a row has: JSON, or the renditions themselves. */
export function getImagesForItem(images: unknown): ImageSet | null {
  if (typeof images === 'string') return readImages(images)[0] ?? null;
  return typeof images === 'object' && !isEmpty(images) ? (images as ImageSet) : null;
}

/** The wide rendition of the first picture in a row's JSON. */
export const getImageUrl = (images: unknown): string | undefined => readImages(images)[0]?.lmw || undefined;

/** Photo rows show the picture themselves. */
export const shouldShowTopImage = ({ images, template }: { images?: unknown; template?: string | null }) =>
  Boolean(images) && !template?.startsWith('list-132dp');

const defaultImagesFromApp: Record<ImageFormat, PictureSource> = {
  lmw: Images.placeholder_lmw,
  sqr: Images.placeholder_sqr,
  nat: Images.placeholder_nat,
  og: Images.placeholder_sqr,
  dhs: Images.placeholder_sqr,
};

function formatForHeight(rowHeight: number): ImageFormat {
  const { md, lg } = Metrics.listItemRowHeight;
  if (rowHeight >= lg) return 'nat';
  return rowHeight >= md ? 'lmw' : 'sqr';
}

/** The placeholder of a picture of this height. */
const getImageDefaultSourceFromApp = (rowHeight: number, template?: string | null): PictureSource =>
  defaultImagesFromApp[template === Templates.THUMB_WIDE ? 'lmw' : formatForHeight(rowHeight)];

export const placeholderImages = {
  defaultImagesFromApp,
  getImageDefaultSourceFromApp,
};
