// Web implementation of orientation: a window can't rotate, and the simulated phone is always in portrait.
import type { Orientation } from './types';

export const orientation: Orientation = {
  lockPortrait: async () => {},
};
