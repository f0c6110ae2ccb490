/** Makes an asynchronous function run one call at a time, in the order of the calls. */
export function serializePromise<Args extends unknown[], Result>(
  fn: (...args: Args) => Promise<Result>,
): (...args: Args) => Promise<Result> {
  let last: Promise<unknown> = Promise.resolve();
  return (...args) => {
    const run = last.then(() => fn(...args));
    // Its failure belongs to its caller; the next call only waits for the end.
    last = run.catch(() => undefined);
    return run;
  };
}
