// Follows the audio's position: by polling the phone's player, or from a cast receiver's reports.
import { useEffect } from 'react';
import { useAppSelector } from '@/app/core/store/hooks';
import { getGoogleCastPosition, getGoogleCastSessionState } from '@/app/media/cast/googleCast';
import { MediaStatus } from '@/app/media/kinds';
import { useInterval } from '@/lib/hooks/useInterval';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { useIsAppActive } from '@/platform/appState/useIsAppActive';
import { AudioPlayingStatus } from '@/platform/audio/types';
import { Audio } from './Audio';

const pollInterval = 1000;

interface Options {
  setPosition(seconds: number): void;
  /** False while a position that the user has chosen must not be overwritten. */
  canUpdate(): boolean;
  status: MediaStatus | null;
}

export function useAudioPlaybackPosition({ setPosition, canUpdate, status }: Options): void {
  const isCasting = useAppSelector(getGoogleCastSessionState) === 'started';
  const isAppActive = useIsAppActive();
  const isActive = status === MediaStatus.PLAYING || status === MediaStatus.PAUSED;
  const update = useStableCallback((seconds: number) => {
    if (canUpdate()) setPosition(seconds);
  });

  async function poll(isStopped: () => boolean) {
    if ((await Audio.isPlaying()) === AudioPlayingStatus.LOADING) return;
    const seconds = await Audio.currentTime();
    if (!isStopped()) update(seconds);
  }
  // An iPhone would render the players all through a talk that is heard with its screen off. The return shows the time at
  // once.
  useInterval(poll, pollInterval, isActive && isAppActive && !isCasting, { isImmediate: true });

  const castPosition = useAppSelector(state => (isActive && isCasting ? getGoogleCastPosition(state) : null));
  useEffect(() => {
    if (typeof castPosition === 'number') update(castPosition);
  }, [castPosition, update]);
}
