import { intervalTimer } from './intervalTimer';
import type { BackgroundTimer } from './types';

const checkInterval = 500;

/**
 * Android suspends JavaScript timers in the background, but still delivers the player's progress events. The interval
 * covers casting, when the phone's player reports nothing.
 */
export const createProgressTimer = (onProgress: (listener: () => void) => () => void): BackgroundTimer => ({
  start(interval, onTick) {
    let tickedAt = Date.now();
    const tickIfDue = () => {
      if (Math.abs(Date.now() - tickedAt) < interval) return;
      tickedAt = Date.now();
      onTick();
    };
    const stops = [onProgress(tickIfDue), intervalTimer.start(checkInterval, tickIfDue)];
    return () => {
      for (const stop of stops) stop();
    };
  },
});
