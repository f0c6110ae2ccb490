// Native implementation of casting: no cast sender is linked yet, so it never emits.
import type { Cast } from './types';

export const cast: Cast = {
  on: () => () => {},
};
