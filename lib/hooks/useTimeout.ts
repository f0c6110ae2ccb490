import { useEffect, useEffectEvent } from 'react';

/** Calls back once, `delayMs` after `active` has become true. A new callback takes the place of the former one. */
export function useTimeout(callback: (() => void) | undefined, delayMs: number, active: boolean): void {
  const callLatest = useEffectEvent(() => callback?.());
  useEffect(() => {
    if (!active) return;
    const timer = setTimeout(() => callLatest(), delayMs);
    return () => clearTimeout(timer);
  }, [active, delayMs]);
}
