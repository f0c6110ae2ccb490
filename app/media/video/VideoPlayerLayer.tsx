// The layer over the tabs that lazy-loads the video player once there is a video.
import { useContext } from 'react';
import { supportedFeatures } from '@/app/core/config/capabilities';
import { LazyFallbacksContext } from '@/app/core/lazy/fallbacks';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { useFocusedBackHandler } from '@/app/navigation/useFocusedBackHandler';
import { createLoader, useLoader } from '@/lib/loader';
import { getVideoItem, stopVideo } from './videos';

export const videoPlayerLoader = createLoader(
  async () => (await import('./player/VideoPlayerScreen')).VideoPlayerScreen,
);

export function VideoPlayerLayer() {
  const hasVideo = useAppSelector(state => Boolean(getVideoItem(state).itemUuid));
  return hasVideo && supportedFeatures.VIDEO_PLAYER() ? <LazyVideoPlayer /> : null;
}

function LazyVideoPlayer() {
  const { value: VideoPlayerScreen, hasFailed } = useLoader(videoPlayerLoader);
  if (VideoPlayerScreen) return <VideoPlayerScreen />;
  return hasFailed ? <PlayerLoadFailure /> : null;
}

function PlayerLoadFailure() {
  const dispatch = useAppDispatch();
  const { Failure } = useContext(LazyFallbacksContext);
  const close = () => dispatch(stopVideo());
  // The back key would otherwise close the screens behind the message.
  useFocusedBackHandler(() => {
    close();
    return true;
  });
  return <Failure onOk={close} />;
}
