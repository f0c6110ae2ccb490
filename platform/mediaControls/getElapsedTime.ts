import type { LockScreen } from './types';

/** A lock screen runs its own clock between the app's updates. */
export function getElapsedTime({ playback, nowPlaying }: LockScreen, now = Date.now()): number {
  const { state, elapsedTime, speed, updatedAt } = playback;
  const sinceUpdate = state === 'playing' ? (Math.max(now - updatedAt, 0) / 1000) * speed : 0;
  return Math.min(elapsedTime + sinceUpdate, nowPlaying?.duration || Number.POSITIVE_INFINITY);
}
