// Test implementation of the video player: a `Video` host element with its props, whose handlers tests call.
import { createElement, useImperativeHandle } from 'react';
import type { VideoProps } from './types';

export const fakeVideo = {
  /** The seconds that any player was asked to seek to. */
  seeks: [] as number[],
  isFullscreen: false,
  reset() {
    fakeVideo.seeks = [];
    fakeVideo.isFullscreen = false;
  },
};

function setFullscreen(isFullscreen: boolean) {
  fakeVideo.isFullscreen = isFullscreen;
}

export function Video({ ref, ...props }: VideoProps) {
  useImperativeHandle(ref, () => ({
    seek: seconds => void fakeVideo.seeks.push(seconds),
    presentFullscreenPlayer: () => setFullscreen(true),
    dismissFullscreenPlayer() {
      if (!fakeVideo.isFullscreen) return;
      setFullscreen(false);
      props.onFullscreenPlayerWillDismiss?.();
    },
  }));
  return createElement('Video', props);
}
