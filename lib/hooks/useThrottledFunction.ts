import { useMemo } from 'react';
import { throttle } from '@/lib/async/throttle';
import { useStableCallback } from './useStableCallback';

/** Ignores calls within `wait` milliseconds of the last one that ran. Always calls the latest callback. */
export function useThrottledFunction<Args extends unknown[], Result>(
  callback: (...args: Args) => Result,
  wait = 250,
): (...args: Args) => Result {
  const callLatest = useStableCallback(callback);
  return useMemo(() => throttle(callLatest, wait), [callLatest, wait]);
}
