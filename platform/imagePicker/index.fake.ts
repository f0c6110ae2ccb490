import type { ImageSource, PickImage, PickOptions } from './types';

const choosePicture = async (): Promise<string | undefined> => 'file:///picked.jpg';

export const fakeImagePicker = {
  asked: [] as ({ source: ImageSource } & PickOptions)[],
  /** What the user does in the picker. */
  answer: choosePicture,
  reset() {
    fakeImagePicker.asked = [];
    fakeImagePicker.answer = choosePicture;
  },
};

export const pick: PickImage = (source, options) => {
  fakeImagePicker.asked.push({ source, ...options });
  return fakeImagePicker.answer();
};
