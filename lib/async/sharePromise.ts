/** Lets callers share what is under way already; once it has settled, the next call starts anew. */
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
