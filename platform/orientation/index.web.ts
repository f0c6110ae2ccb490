// Web implementation of orientation: the simulator turns the phone's frame, and obeys the lock.
import { phone } from '@/platform/simulated/phone';
import { getScreenOrientation } from '@/platform/simulated/state';
import type { Orientation } from './types';

export const orientation: Orientation = {
  lockPortrait: async () => phone.leave({ orientationLock: 'PORTRAIT' }),
  lockLandscape: async () => phone.leave({ orientationLock: 'LANDSCAPE' }),
  unlock: async () => phone.leave({ orientationLock: 'NONE' }),
  subscribe(listener) {
    let reported = getScreenOrientation(phone.state);
    return phone.subscribe(() => {
      const current = getScreenOrientation(phone.state);
      if (current === reported) return;
      reported = current;
      listener(current);
    });
  },
};
