// The position that a player shows. It is local state, so that a tick re-renders only that player.
import { useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { audioControlUpdatePlaybackPosition } from './audioPlayer';
import { getCurrentAudioStatus } from './playbackState';
import { useAudioPlaybackPosition } from './useAudioPlaybackPosition';

const scrubDebounce = 300;

export function useSeekablePosition(initialPosition = 0) {
  const dispatch = useAppDispatch();
  const status = useAppSelector(getCurrentAudioStatus);
  const [position, setPosition] = useState(initialPosition);
  const seeksInFlight = useRef(0);
  const scrubTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const canUpdate = () => seeksInFlight.current === 0 && scrubTimer.current === undefined;
  useAudioPlaybackPosition({ setPosition, canUpdate, status });

  function showPosition(seconds: number) {
    clearTimeout(scrubTimer.current);
    scrubTimer.current = undefined;
    setPosition(seconds);
  }

  function seek(seconds: number, source: string) {
    showPosition(seconds);
    seeksInFlight.current += 1;
    // The saga reports a failed seek, and the next tick shows the real position.
    const settle = () => {
      seeksInFlight.current -= 1;
    };
    dispatch(audioControlUpdatePlaybackPosition(seconds, source)).then(settle, settle);
  }

  /** Seeks once the position has come to rest, also if the player was closed meanwhile. */
  function scrub(seconds: number, source: string) {
    showPosition(seconds);
    scrubTimer.current = setTimeout(() => seek(seconds, source), scrubDebounce);
  }

  return { position, seek, scrub };
}
