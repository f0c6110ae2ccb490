/*
 * Decodes a picture once into a native bitmap, from which parts can be saved as JPEG files.
 * Whoever asked for it must call `release` when done, and not before a save has finished.
 */
import { ImageManipulator, type ImageManipulatorContext, SaveFormat } from 'expo-image-manipulator';
import type { DecodeImage } from './types';

// Bitmaps are native memory, which the garbage collector frees too late on a small phone.
const render = (context: ImageManipulatorContext) => context.renderAsync().finally(() => context.release());

export const decodeImage: DecodeImage = async uri => {
  const image = await render(ImageManipulator.manipulate(uri));
  return {
    width: image.width,
    height: image.height,
    async saveJpeg(region, size, compress) {
      // The region counts in pixels of the full image, so cropping comes before resizing.
      const cropped = await render(ImageManipulator.manipulate(image).crop(region).resize(size));
      // The cropped bitmap is freed even if saving fails, while `image` stays for another save.
      const file = await cropped
        .saveAsync({ format: SaveFormat.JPEG, compress })
        .finally(() => cropped.release());
      return file.uri;
    },
    release: () => image.release(),
  };
};
