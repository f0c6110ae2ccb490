// Guards against stale responses: of several overlapping runs, only the one started last may apply its result.

export interface BeginRun {
  /**
   * Starts a run and returns its `isLatest`, which turns false as soon as a later run begins. Ignore the result to
   * only make every pending run stale.
   */
  (): () => boolean;
  /** The `isLatest` of the current run, for tasks that may overlap and go stale together. */
  join(): () => boolean;
}

export function latestOnly(): BeginRun {
  let latest = {};
  const join = () => {
    const run = latest;
    return () => latest === run;
  };
  const begin = () => {
    latest = {};
    return join();
  };
  return Object.assign(begin, { join });
}
