import { AudioPlayingStatus } from './types';

/** "preparing" lasts from a request to play until there is sound. */
export type PlayerPhase = 'idle' | 'preparing' | 'playing' | 'paused';

export const toPlayingStatus = (phase: PlayerPhase): AudioPlayingStatus =>
  phase === 'preparing' ? AudioPlayingStatus.LOADING : phase === 'playing';

export const isRunning = (phase: PlayerPhase) => phase === 'preparing' || phase === 'playing';
