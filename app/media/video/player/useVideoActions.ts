// Hook with what the video's controls and its seek bar have in common: seeking, and reporting a press.
import { AnalyticsEventNames } from '@/app/core/analytics/analyticsEvents';
import type { SaveVideoAnalyticsEvent } from './playerProps';
import { useVideoContext } from './VideoContext';

export function useVideoActions(saveVideoAnalyticsEvent: SaveVideoAnalyticsEvent) {
  const { duration, getProgress, player, youtubePlayer } = useVideoContext();
  return {
    /** Seeks whichever player is mounted. */
    seekTo(seconds: number) {
      player.current?.seek(seconds);
      youtubePlayer.current?.seekTo(seconds);
    },
    reportAction: (attributes: { Type: 'Play' | 'Pause' | 'SeekTo'; Source?: string }) =>
      saveVideoAnalyticsEvent({
        event: AnalyticsEventNames.VideoAction,
        attributes,
        metrics: { Duration: duration, Position: duration * getProgress() },
      }),
  };
}
