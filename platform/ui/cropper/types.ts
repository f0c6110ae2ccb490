export interface Size {
  width: number;
  height: number;
}

/** `width` and `height` are the result's, in pixels. */
export interface CropOptions extends Size {
  /** JPEG quality, from 0 to 1. */
  quality: number;
  /** Shows the frame as a circle. The result is still a rectangle. */
  hasCircleOverlay?: boolean;
  /** Closes the cropper, as if the user had cancelled. */
  signal?: AbortSignal;
}

/** The `code` of the error with which `crop` rejects when the user cancels. */
export const cropCancelledCode = 'E_PICKER_CANCELLED';

export const createCancelledError = () =>
  Object.assign(new Error('The user cancelled cropping'), { code: cropCancelledCode });

/** Lets the user frame a part of the image, and resolves with the URI of an upright JPEG file of that part. */
export type Crop = (uri: string, options: CropOptions) => Promise<string>;
