// Reports promises of the app that are rejected without anybody handling it, as Hermes does.
import type { Runtime } from '../types';

/** Gives the function that ends it. */
export function watchRejections({ global }: Runtime, fail: (error: unknown) => void): () => void {
  let lastId = 0;
  const report = (error: unknown, promise: unknown) => {
    if (!(promise instanceof global.Promise)) return;
    fail(error);
    global.HermesInternal.tracker?.onUnhandled(++lastId, error);
  };
  process.on('unhandledRejection', report);
  return () => process.off('unhandledRejection', report);
}
