// The sender reports states as codes; the app knows them by name.

export const playerStates: Record<number, string | undefined> = {
  1: 'idle',
  2: 'playing',
  3: 'paused',
  4: 'buffering',
  5: 'loading',
};

export const idleReasons: Record<number, string | undefined> = {
  1: 'finished',
  2: 'cancelled',
  3: 'interrupted',
  4: 'error',
};
