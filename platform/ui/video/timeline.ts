// Converts a player's raw times to the load and progress reports, which are the same on every platform.
import type { VideoLoad, VideoProgress } from './types';

export interface PlayerTimes {
  currentTime: number;
  /** Where the recording or the live manifest ends; 0 or not finite when the player doesn't know. */
  duration: number;
}

export interface Timeline {
  load: VideoLoad;
  getProgress(times: PlayerTimes): VideoProgress;
}

/** About one segment: a manifest grows in such steps, and playback this close to the edge counts as live. */
const LIVE_TOLERANCE_SECONDS = 6;

const finite = (seconds: number) => (Number.isFinite(seconds) ? Math.max(0, seconds) : 0);

export const createRecordingTimeline = (atLoad: PlayerTimes): Timeline => ({
  load: { duration: finite(atLoad.duration), currentTime: 0 },
  getProgress: ({ currentTime, duration }) => ({
    currentTime: finite(currentTime),
    seekableDuration: finite(duration),
  }),
});

/**
 * Players start a live stream some segments before the manifest's end. That position is the live edge, which
 * then moves with the clock for as long as the manifest grows.
 */
export function createLiveTimeline(atLoad: PlayerTimes): Timeline {
  const loadedAt = Date.now();
  const start = finite(atLoad.currentTime);
  const latency = Math.max(0, finite(atLoad.duration) - start);
  return {
    load: { duration: 0, currentTime: start },
    getProgress(times) {
      const currentTime = finite(times.currentTime);
      const byClock = start + (Date.now() - loadedAt) / 1000;
      const byManifest = (finite(times.duration) || Number.POSITIVE_INFINITY) - latency;
      // The clock outruns a manifest that has ended, or that is a sliding window.
      const edge = byClock - byManifest > 2 * LIVE_TOLERANCE_SECONDS ? byManifest : byClock;
      const isLive = edge - currentTime <= LIVE_TOLERANCE_SECONDS;
      return { currentTime, seekableDuration: isLive ? currentTime : edge };
    },
  };
}
