// On the phone: no cast sender is built in yet, so it never reports anything.
import type { Cast } from './types';

export const cast: Cast = {
  on: () => () => {},
};
