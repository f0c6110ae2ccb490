// Maps the cast sender's state codes to the app's names, and back.

type Names = Record<number, string | undefined>;

export const playerStates: Names = {
  1: 'idle',
  2: 'playing',
  3: 'paused',
  4: 'buffering',
  5: 'loading',
};

export const idleReasons: Names = {
  1: 'finished',
  2: 'cancelled',
  3: 'interrupted',
  4: 'error',
};

/** 0 for a name that isn't in the table. */
export const getStateCode = (names: Names, name: string | null | undefined) =>
  Number(Object.entries(names).find(([, candidate]) => candidate === name)?.[0] ?? 0);
