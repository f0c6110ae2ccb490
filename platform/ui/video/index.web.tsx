// Web implementation of the video player: a video element. Full screen fills the app's window, not the monitor.
import { useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { back } from '@/platform/back';
import { toHostedUrl } from '@/platform/hostedUrl';
import { seekMediaElement } from '@/platform/seekMediaElement';
import { phone } from '@/platform/simulated/phone';
import { type LoadedVideo, loadVideo } from './loadVideo';
import type { VideoEvents, VideoProps } from './types';
import './video.css';

export function Video({
  ref,
  source: { uri },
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
  const box = useRef<HTMLDivElement>(null);
  const video = useRef<HTMLVideoElement>(null);
  const loaded = useRef<LoadedVideo>(undefined);
  const isLoaded = useRef(false);
  const [isFullscreen, setIsFullscreen] = useState(false);

  function dismissFullscreenPlayer() {
    if (!isFullscreen) return;
    setIsFullscreen(false);
    onFullscreenPlayerWillDismiss?.();
  }
  useImperativeHandle(ref, () => ({
    seek(seconds) {
      if (video.current && Number.isFinite(seconds)) seekMediaElement(video.current, seconds);
    },
    presentFullscreenPlayer: () => setIsFullscreen(true),
    dismissFullscreenPlayer,
  }));

  const applyPaused = useEffectEvent((shouldPause: boolean) => {
    if (!isLoaded.current) return;
    if (shouldPause) return video.current?.pause();
    loaded.current?.recover();
    // Refused autoplay is a pause. Other rejections mean an interruption, or come with an "error" event.
    video.current?.play().catch((error: Error) => {
      if (error.name === 'NotAllowedError') events.onPlaybackRateChange?.({ playbackRate: 0 });
    });
  });
  useEffect(() => applyPaused(paused), [paused]);

  const getEvents = useEffectEvent(
    (): VideoEvents => ({
      ...events,
      onLoad(load) {
        isLoaded.current = true;
        if (fullscreen) setIsFullscreen(true);
        events.onLoad?.(load);
        applyPaused(paused);
      },
    }),
  );
  useEffect(() => {
    isLoaded.current = false;
    if (!video.current) return;
    loaded.current = loadVideo(video.current, toHostedUrl(uri), () => getEvents());
    return loaded.current.unload;
  }, [uri]);

  // A phone pauses a video when the user leaves the app.
  useEffect(() => phone.subscribe(() => phone.state.isInForeground || video.current?.pause()), []);

  // A popover is shown in the top layer without moving in the DOM, so the video plays on.
  useLayoutEffect(() => {
    if (isFullscreen) box.current?.showPopover();
  }, [isFullscreen]);

  const onBack = useEffectEvent(() => {
    dismissFullscreenPlayer();
    return true;
  });
  useEffect(() => (isFullscreen ? back.subscribe(() => onBack()) : undefined), [isFullscreen]);

  const hasControls = controls || isFullscreen;
  return (
    <View style={style} testID={testID}>
      <div
        ref={box}
        className={hasControls ? 'video-box with-controls' : 'video-box'}
        popover={isFullscreen ? 'manual' : undefined}
      >
        <video
          ref={video}
          muted={muted}
          controls={hasControls}
          controlsList="nodownload nofullscreen noremoteplayback"
          disablePictureInPicture
          playsInline
          preload="auto"
          style={{ objectFit: isFullscreen ? 'contain' : resizeMode }}
        />
        {isFullscreen && (
          <button
            type="button"
            aria-label="Exit full screen"
            onClick={event => {
              event.stopPropagation();
              dismissFullscreenPlayer();
            }}
          >
            <svg viewBox="0 0 18 18" aria-hidden="true">
              <path d="M2 2l14 14M16 2L2 16" />
            </svg>
          </button>
        )}
      </div>
    </View>
  );
}
