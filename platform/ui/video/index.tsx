// Native implementation of the video player, on expo-video.
import { useReleasingSharedObject } from 'expo';
import { createVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { toHostedUrl } from '@/platform/hostedUrl';
import type { VideoEvents, VideoProps } from './types';
import { watchPlayer } from './watchPlayer';

const warn = (error: unknown) => console.warn('The full-screen player did not respond', error);

/** Android's full-screen player is an activity of its own, which neither obeys the app's lock nor reports a turn. */
const landscapeOnly = { enable: true, orientation: 'landscape', autoExitOnRotate: true } as const;

function setMuted(player: VideoPlayer, isMuted: boolean) {
  player.muted = isMuted;
}

export function Video({
  ref,
  source,
  paused = false,
  muted = false,
  resizeMode = 'contain',
  controls = false,
  fullscreen = false,
  onFullscreenPlayerWillDismiss,
  style,
  testID,
  ...events
}: VideoProps) {
  const url = toHostedUrl(source.uri);
  // With useVideoPlayer, a new source would load in the old player, which still reports the old video as ready.
  const player = useReleasingSharedObject(() => createVideoPlayer(url), [url]);
  const view = useRef<VideoView>(null);
  const watcher = useRef<ReturnType<typeof watchPlayer>>(undefined);
  const isFullscreen = useRef(false);

  const presentFullscreenPlayer = () => {
    if (!isFullscreen.current) view.current?.enterFullscreen().catch(warn);
  };
  useImperativeHandle(ref, () => ({
    seek: seconds => watcher.current?.seek(seconds),
    presentFullscreenPlayer,
    dismissFullscreenPlayer() {
      if (isFullscreen.current) view.current?.exitFullscreen().catch(warn);
    },
  }));

  const getEvents = useEffectEvent(
    (): VideoEvents => ({
      ...events,
      onLoad(load) {
        if (fullscreen) presentFullscreenPlayer();
        events.onLoad?.(load);
      },
    }),
  );
  useEffect(() => {
    watcher.current = watchPlayer(player, url, () => getEvents());
    watcher.current.catchUp();
    return watcher.current.stop;
  }, [player, url]);

  useEffect(() => setMuted(player, muted), [player, muted]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each player has a watcher of its own
  useEffect(() => watcher.current?.setPaused(paused), [player, paused]);

  return (
    <VideoView
      ref={view}
      player={player}
      style={style}
      testID={testID}
      contentFit={resizeMode}
      fullscreenOptions={fullscreen ? undefined : landscapeOnly}
      nativeControls={controls}
      pointerEvents={controls ? 'auto' : 'none'}
      allowsPictureInPicture={false}
      allowsVideoFrameAnalysis={false}
      // Android's default surface ignores opacity and clipping, which the mini player needs.
      surfaceType="textureView"
      onFullscreenEnter={() => {
        isFullscreen.current = true;
      }}
      onFullscreenExit={() => {
        isFullscreen.current = false;
        onFullscreenPlayerWillDismiss?.();
      }}
    />
  );
}
