// A browser's window can't be turned, and the page's phone always stands upright.
import type { Orientation } from './types';

export const orientation: Orientation = {
  lockPortrait: async () => {},
};
