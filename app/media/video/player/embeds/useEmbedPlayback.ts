// Follows the position of the current YouTube or Vimeo video, stores it, and marks the video as watched.
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { PlayerViewProps } from '@/app/media/video/player/playerProps';
import { useVideoContext } from '@/app/media/video/player/VideoContext';

interface Playhead {
  /** Absent until the player has reported one. */
  time?: number;
  duration: number;
  isWatched: boolean;
}

const createPlayhead = (): Playhead => ({ duration: 0, isWatched: false });

export type EmbedPlayback = ReturnType<typeof useEmbedPlayback>;

export function useEmbedPlayback(view: PlayerViewProps) {
  const { videoType, isMiniPlayer, isVideoPlaying, setIsVideoPlaying } = view;
  const videoId = view.currentItem?.videoId;
  const { youtubePlayer, resetPlayer, setDuration, setProgress } = useVideoContext();
  const playhead = useRef(createPlayhead());
  const [isWatched, setIsWatched] = useState(false);

  function save(url: string, { time, duration, isWatched: hasEnded }: Playhead) {
    if (time && time !== duration && !hasEnded) view.setVideoProgress?.({ url, progress: time });
  }

  const leaveVideo = useEffectEvent((id: string) => {
    save(id, playhead.current);
    playhead.current = createPlayhead();
    setIsWatched(false);
    resetPlayer();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another kind of player starts unloaded too
  useEffect(() => {
    if (videoId) return () => leaveVideo(videoId);
  }, [videoId, videoType]);

  useEffect(() => setIsVideoPlaying(!!videoId && !isMiniPlayer), [videoId, isMiniPlayer, setIsVideoPlaying]);

  const savePause = useEffectEvent(() => {
    const paused = playhead.current;
    // Before its first report a player may still be on its way to the stored position.
    if (!videoId || paused.time === undefined) return;
    if (!youtubePlayer.current) return save(videoId, paused);
    youtubePlayer.current.getCurrentTime().then(
      time => playhead.current === paused && save(videoId, { ...paused, time }),
      error => console.warn("YouTube's position couldn't be read", error),
    );
  });
  useEffect(() => {
    if (!isVideoPlaying) savePause();
  }, [isVideoPlaying]);

  function setWatched(value: boolean) {
    playhead.current.isWatched = value;
    setIsWatched(value);
  }

  function reportDuration(duration: number) {
    if (!videoId || duration <= 0 || duration === playhead.current.duration) return;
    playhead.current.duration = duration;
    setDuration(duration);
    view.setVideoDuration?.({ url: videoId, duration });
  }

  return {
    isWatched,
    /** Where a new player starts: where the last one of this video stopped, or else at the stored position. */
    getStartTime: () =>
      playhead.current.isWatched ? 0 : (playhead.current.time ?? view.videoPastProgress ?? 0),
    reportDuration,
    reportTime(time: number, duration: number) {
      reportDuration(duration);
      playhead.current.time = time;
      if (duration > 0) setProgress(Math.min(time / duration, 1));
    },
    markUnwatched: () => setWatched(false),
    markWatched() {
      if (!videoId || playhead.current.isWatched) return;
      setWatched(true);
      view.clearVideoProgress?.({ url: videoId });
      view.saveVideoAnalyticsEvent({
        event: 'VideoWatched',
        attributes: { MediaType: view.analyticsMediaType },
      });
    },
  };
}
