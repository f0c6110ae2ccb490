// Web implementation, on a canvas. expo-image-manipulator resamples in JavaScript there and encodes a PNG at
// each step, both on the full-size photo.
import type { DecodeImage } from './types';

export const decodeImage: DecodeImage = async uri => {
  const bitmap = await createImageBitmap(await (await fetch(uri)).blob());
  return {
    width: bitmap.width,
    height: bitmap.height,
    async saveJpeg(region, { width, height }, quality) {
      const canvas = new OffscreenCanvas(width, height);
      const context = canvas.getContext('2d');
      if (!context) throw new Error('The browser has no canvas to crop on');
      // JPEG has no transparency, which would otherwise turn black.
      context.fillStyle = 'white';
      context.fillRect(0, 0, width, height);
      context.imageSmoothingQuality = 'high';
      context.drawImage(
        bitmap,
        region.originX,
        region.originY,
        region.width,
        region.height,
        0,
        0,
        width,
        height,
      );
      return URL.createObjectURL(await canvas.convertToBlob({ type: 'image/jpeg', quality }));
    },
    release: () => bitmap.close(),
  };
};
