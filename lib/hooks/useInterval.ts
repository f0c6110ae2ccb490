import { useEffect, useEffectEvent } from 'react';

/**
 * Calls back every `delay` milliseconds while `enabled`. A new callback takes the place of the former one. Each call
 * can ask whether the interval has been stopped since, for what it does later.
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
