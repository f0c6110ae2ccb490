import { useMemo } from 'react';
import { debounce } from '@/lib/async/debounce';
import { useStableCallback } from './useStableCallback';

/** Runs the last of several calls, `wait` milliseconds after it. Always calls the latest callback. */
export function useDebouncedCallback<Args extends unknown[]>(
  callback: (...args: Args) => unknown,
  wait = 250,
): (...args: Args) => void {
  const callLatest = useStableCallback(callback);
  return useMemo(() => debounce(callLatest, wait), [callLatest, wait]);
}
