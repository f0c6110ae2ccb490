/*
 * Replaces the cropper in tests: it records each request and opens no screen. A test can set
 * `answer` before the call, also to a function that rejects, and `reset` restores the start.
 */
import type { Crop, CropOptions } from './types';

const choose = async () => 'file:///cropped.jpg';

export const fakeCropper = {
  asked: [] as ({ uri: string } & CropOptions)[],
  /** What the user does in the cropper. */
  answer: choose as () => Promise<string>,
  reset() {
    fakeCropper.asked = [];
    fakeCropper.answer = choose;
  },
};

export const crop: Crop = (uri, options) => {
  fakeCropper.asked.push({ uri, ...options });
  return fakeCropper.answer();
};
