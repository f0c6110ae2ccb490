// Reports promises of the app that are rejected without anybody handling it, as Hermes does.
import type { Runtime } from '@/phones/types';

/** Gives the function that ends it. */
export function watchRejections({ global }: Runtime, fail: (error: unknown) => void): () => void {
  let lastId = 0;
  const report = (error: unknown, promise: unknown) => {
    fail(error);
    // The others are of the native side.
    if (promise instanceof global.Promise) global.HermesInternal.tracker?.onUnhandled(++lastId, error);
  };
  process.on('unhandledRejection', report);
  return () => process.off('unhandledRejection', report);
}
