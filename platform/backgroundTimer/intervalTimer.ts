import type { BackgroundTimer } from './types';

export const intervalTimer: BackgroundTimer = {
  start(interval, onTick) {
    const timer = setInterval(onTick, interval);
    return () => clearInterval(timer);
  },
};
