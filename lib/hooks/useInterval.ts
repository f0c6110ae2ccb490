import { useEffect, useEffectEvent } from 'react';

/**
 * Calls the latest callback every `delay` milliseconds while `enabled`. Each call can check later whether the
 * interval has been stopped since.
 */
export function useInterval(
  callback: (isStopped: () => boolean) => void,
  delay: number,
  enabled: boolean,
): void {
  const callLatest = useEffectEvent(callback);
  useEffect(() => {
    if (!enabled) return;
    let isStopped = false;
    const timer = setInterval(() => callLatest(() => isStopped), delay);
    return () => {
      isStopped = true;
      clearInterval(timer);
    };
  }, [delay, enabled]);
}
