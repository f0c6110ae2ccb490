import { useEffect, useEffectEvent } from 'react';

/**
 * Calls the latest callback every `delay` milliseconds while `enabled`, and with `isImmediate` also at once. Each call can
 * check later whether the interval has been stopped since.
 */
export function useInterval(
  callback: (isStopped: () => boolean) => void,
  delay: number,
  enabled: boolean,
  { isImmediate = false } = {},
): void {
  const callLatest = useEffectEvent(callback);
  useEffect(() => {
    if (!enabled) return;
    let isStopped = false;
    const call = () => callLatest(() => isStopped);
    if (isImmediate) call();
    const timer = setInterval(call, delay);
    return () => {
      isStopped = true;
      clearInterval(timer);
    };
  }, [delay, enabled, isImmediate]);
}
