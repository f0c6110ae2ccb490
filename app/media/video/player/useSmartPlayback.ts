// Connects the in-tab player to the stored position of its current video.
import { useEffect, useEffectEvent, useMemo } from 'react';
import { featureFlags } from '@/app/core/config/flags';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import {
  clearProgress,
  deleteVideo,
  getVideoState,
  setDuration,
  setProgress,
} from '@/app/media/video/smartPlayback';
import type { CurrentVideo, SmartPlaybackProps } from './playerProps';

/** `onResume` gets the metrics of a video that opens at a stored position. */
export function useSmartPlayback(
  key: string,
  currentItem: CurrentVideo | null,
  onResume: (metrics: Record<string, string>) => void,
): SmartPlaybackProps | undefined {
  const isEnabled = featureFlags.VIDEO_SMART_PLAYBACK();
  const dispatch = useAppDispatch();
  const { duration = 0, progress = 0, updateDate } = useAppSelector(getVideoState(key)) ?? {};

  const reportResume = useEffectEvent(() => {
    if (!updateDate || !duration || !progress) return;
    onResume({ VideoStopDate: updateDate, VideoResumePercentage: (progress / duration).toFixed(2) });
  });
  useEffect(() => {
    if (isEnabled && currentItem) reportResume();
  }, [isEnabled, currentItem]);

  const setters = useMemo<Omit<SmartPlaybackProps, 'videoUrl' | 'videoDuration'>>(
    () => ({
      setVideoDuration: entry => dispatch(setDuration(entry)),
      setVideoProgress: entry => dispatch(setProgress(entry)),
      clearVideoProgress: entry => dispatch(clearProgress(entry)),
      deleteVideoPlayback: entry => dispatch(deleteVideo(entry)),
    }),
    [dispatch],
  );

  if (!isEnabled) return undefined;
  return { ...setters, videoUrl: key, videoDuration: duration, videoPastProgress: progress };
}
