// Web implementation of casting: the simulator's panel starts and ends a session.
import { phone } from '@/platform/simulated/phone';
import type { Cast } from './types';

export const cast: Cast = {
  on: (wanted, listener) =>
    phone.listen('cast', (name, payload) => {
      if (name === wanted) listener(payload as never);
    }),
};
