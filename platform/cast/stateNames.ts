// Maps the cast sender's state codes to the app's names.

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
