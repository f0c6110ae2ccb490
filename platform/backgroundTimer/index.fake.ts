import { intervalTimer } from './intervalTimer';
import type { BackgroundTimer } from './types';

const stops: (() => void)[] = [];

/** A test that ends while audio plays would otherwise keep Jest from exiting. */
export function stopBackgroundTimers(): void {
  for (const stop of stops.splice(0)) stop();
}

export const backgroundTimer: BackgroundTimer = {
  start(interval, onTick) {
    const stop = intervalTimer.start(interval, onTick);
    stops.push(stop);
    return stop;
  },
};
