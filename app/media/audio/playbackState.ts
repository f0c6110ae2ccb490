// The current audio's status, and the three states that the players tell apart.
import type { RootState } from '@/app/core/store/state';
import { MediaStatus } from '@/app/media/kinds';
import { getAudioPlayer, getAudioStatus } from './audioPlayer';

export type PlaybackState = 'loading' | 'playing' | 'paused';

export function getCurrentAudioStatus(state: RootState): MediaStatus | null {
  const { currentUuid, currentPropertyUuid } = getAudioPlayer(state);
  return currentUuid ? getAudioStatus(state, currentUuid, currentPropertyUuid) : null;
}

export function getPlaybackState(state: RootState): PlaybackState {
  const status = getCurrentAudioStatus(state);
  if (status === MediaStatus.LOADING) return 'loading';
  return status === MediaStatus.PLAYING ? 'playing' : 'paused';
}
