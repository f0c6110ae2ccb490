import type { Orientation } from './types';

export const fakeOrientation = {
  isLocked: false,
  reset() {
    fakeOrientation.isLocked = false;
  },
};

export const orientation: Orientation = {
  async lockPortrait() {
    fakeOrientation.isLocked = true;
  },
};
