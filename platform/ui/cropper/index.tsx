// The image cropper, on all platforms. The picker's own editor crops only squares on iOS, and browsers have none.
import { type ComponentProps, useState } from 'react';
import { showOverlay } from '@/platform/ui/overlay';
import { CropperView } from './CropperView';
import type { Region } from './geometry';
import { decodeImage } from './image';
import { RetryingModal } from './RetryingModal';
import { type Crop, type CropOptions, createCancelledError, type Size } from './types';

/**
 * Decodes first, since the cropper needs the image's size, and a file that is no image rejects
 * before anything opens. Then it waits for the user's region and saves that part.
 */
export const crop: Crop = async (uri, options) => {
  const image = await decodeImage(uri);
  const cropper = openCropper(uri, { width: image.width, height: image.height }, options);
  try {
    const region = await cropper.region;
    if (!region) throw createCancelledError();
    // The `await` matters: without it, `finally` would close the cropper and release the bitmap
    // while the file is still being written.
    return await image.saveJpeg(region, { width: options.width, height: options.height }, options.quality);
  } finally {
    // Only now, or the form below could be sent without the picture.
    cropper.close();
    image.release();
  }
};

/** The region is undefined if the user cancels. */
function openCropper(uri: string, imageSize: Size, { width, height, hasCircleOverlay, signal }: CropOptions) {
  let close = () => {};
  // A promise settles only once, so the first of choosing, cancelling, aborting and failing
  // decides. An abort after the choice no longer changes anything.
  const region = new Promise<Region | undefined>((resolve, reject) => {
    // Already aborted: no overlay opens, `close` stays the empty function, and `crop` rejects as
    // cancelled.
    if (signal?.aborted) return resolve(undefined);
    const cancel = () => resolve(undefined);
    close = showOverlay(
      <RetryingModal
        aria-label="Crop picture"
        animationType="fade"
        statusBarTranslucent
        navigationBarTranslucent
        onRequestClose={cancel}
        onFail={() => reject(new Error('The cropper could not open'))}
      >
        <Cropper
          uri={uri}
          imageSize={imageSize}
          shape={{ width, height }}
          hasCircleOverlay={hasCircleOverlay}
          onCancel={cancel}
          onChoose={resolve}
        />
      </RetryingModal>,
    );
    signal?.addEventListener('abort', cancel);
  });
  return { region, close: () => close() };
}

/**
 * The overlay gets its element just once, so the saving state has to live inside it. The spinner
 * stays until `crop` closes the overlay.
 */
function Cropper({ onChoose, ...view }: ComponentProps<typeof CropperView>) {
  const [isSaving, setIsSaving] = useState(false);
  const choose = (region: Region) => {
    setIsSaving(true);
    onChoose(region);
  };
  return <CropperView {...view} isSaving={isSaving} onChoose={choose} />;
}
