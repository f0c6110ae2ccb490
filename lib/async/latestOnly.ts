// Guards against stale responses: of several overlapping runs, only the one started last may apply its result.

/**
 * Returns `begin`. Each call of it starts a run and returns that run's `isLatest`, which turns false as soon as a
 * later run begins. Call `begin()` without using the result to make every pending run stale.
 */
export function latestOnly(): () => () => boolean {
  let latest: object | undefined;
  return () => {
    const run = {};
    latest = run;
    return () => latest === run;
  };
}
