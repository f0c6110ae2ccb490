// The image cropper, on all platforms. The picker's own editor crops only squares on iOS, and browsers have none.
import { showOverlay } from '@/platform/ui/overlay';
import { CropperView } from './CropperView';
import type { Region } from './geometry';
import { decodeImage } from './image';
import { RetryingModal } from './RetryingModal';
import { type Crop, type CropOptions, createCancelledError, type Size } from './types';

export const crop: Crop = async (uri, options) => {
  const image = await decodeImage(uri);
  try {
    const region = await askForRegion(uri, { width: image.width, height: image.height }, options);
    if (!region) throw createCancelledError();
    return await image.saveJpeg(region, { width: options.width, height: options.height }, options.quality);
  } finally {
    image.release();
  }
};

const askForRegion = (
  uri: string,
  imageSize: Size,
  { width, height, hasCircleOverlay, signal }: CropOptions,
) =>
  new Promise<Region | undefined>((resolve, reject) => {
    if (signal?.aborted) return resolve(undefined);
    const close = (region?: Region) => {
      hide();
      resolve(region);
    };
    const cancel = () => close();
    const hide = showOverlay(
      <RetryingModal
        aria-label="Crop picture"
        animationType="fade"
        statusBarTranslucent
        navigationBarTranslucent
        onRequestClose={cancel}
        onFail={() => {
          hide();
          reject(new Error('The cropper could not open'));
        }}
      >
        <CropperView
          uri={uri}
          imageSize={imageSize}
          shape={{ width, height }}
          hasCircleOverlay={hasCircleOverlay}
          onCancel={cancel}
          onChoose={close}
        />
      </RetryingModal>,
    );
    signal?.addEventListener('abort', cancel);
  });
