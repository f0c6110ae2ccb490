import type { Region } from '@/platform/ui/cropper/geometry';
import type { Size } from '@/platform/ui/cropper/types';

/** A decoded image. Its size and regions are those of the upright picture, whatever its EXIF orientation. */
export interface DecodedImage extends Size {
  /** Scales the region to the size, and resolves with the URI of a new JPEG file. */
  saveJpeg(region: Region, size: Size, quality: number): Promise<string>;
  release(): void;
}

/** Rejects when the file is no image. */
export type DecodeImage = (uri: string) => Promise<DecodedImage>;
