/**
 * Deduplicates concurrent calls: callers share the pending promise, and the first call after it settles
 * starts a new one.
 */
export function sharePromise<Result>(
  create: () => Promise<Result>,
  getPending: () => Promise<Result> | undefined,
  setPending: (pending: Promise<Result> | undefined) => void,
): Promise<Result> {
  const pending = getPending();
  if (pending) return pending;
  const started = create();
  setPending(started);
  const forget = () => setPending(undefined);
  started.then(forget, forget);
  return started;
}
