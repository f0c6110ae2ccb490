import { useState } from 'react';
import { useIsMounted } from './useIsMounted';
import { useStableCallback } from './useStableCallback';

/** Runs an asynchronous function and tells whether it is still running. */
export function usePendingWrapper<Args extends unknown[], Result>(
  run: (...args: Args) => Promise<Result> | Result,
): [run: (...args: Args) => Promise<Result>, isPending: boolean] {
  const [isPending, setIsPending] = useState(false);
  const isMounted = useIsMounted();
  const runPending = useStableCallback(async (...args: Args) => {
    setIsPending(true);
    try {
      return await run(...args);
    } finally {
      if (isMounted.current) setIsPending(false);
    }
  });
  return [runPending, isPending];
}
