// Maps the events of an expo-video player onto `VideoEvents`.
import type { VideoPlayer } from 'expo-video';
import { createLiveTimeline, createRecordingTimeline, type Timeline } from './timeline';
import type { VideoEvents } from './types';

const PROGRESS_INTERVAL_SECONDS = 0.25;

export type WatchedPlayer = Pick<
  VideoPlayer,
  'addListener' | 'currentTime' | 'duration' | 'isLive' | 'status' | 'timeUpdateEventInterval'
>;

export function watchPlayer(player: WatchedPlayer, getEvents: () => VideoEvents) {
  let timeline: Timeline | undefined;
  let reportedTime: number | undefined;
  let isSeeking = false;

  function reportStatus(status: VideoPlayer['status'], message = 'The video could not be played') {
    if (status === 'error') getEvents().onError?.(new Error(message));
    // The player is "ready" again after each time that it has buffered.
    if (status !== 'readyToPlay' || timeline) return;
    timeline = (player.isLive ? createLiveTimeline : createRecordingTimeline)(player);
    getEvents().onLoad?.(timeline.load);
  }

  player.timeUpdateEventInterval = PROGRESS_INTERVAL_SECONDS;
  const subscriptions = [
    player.addListener('statusChange', ({ status, error }) => reportStatus(status, error?.message)),
    player.addListener('timeUpdate', ({ currentTime }) => {
      // Android also ticks while paused.
      if (!timeline || (currentTime === reportedTime && !isSeeking)) return;
      reportedTime = currentTime;
      // expo-video has no event for a finished seek, but a time update follows each one.
      if (isSeeking) {
        isSeeking = false;
        getEvents().onSeek?.();
      }
      getEvents().onProgress?.(timeline.getProgress({ currentTime, duration: player.duration }));
    }),
    player.addListener('playingChange', ({ isPlaying }) => {
      const isBuffering = !isPlaying && player.status === 'loading';
      if (!isBuffering) getEvents().onPlaybackRateChange?.({ playbackRate: isPlaying ? 1 : 0 });
    }),
    player.addListener('playToEnd', () => {
      if (timeline) getEvents().onEnd?.();
    }),
  ];

  return {
    /** The player starts loading when it is created, so it may have finished before anybody listened. */
    catchUp: () => reportStatus(player.status),
    seek(seconds: number) {
      isSeeking = true;
      player.currentTime = seconds;
    },
    stop() {
      for (const subscription of subscriptions) subscription.remove();
    },
  };
}
