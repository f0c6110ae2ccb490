import { useEffect, useEffectEvent } from 'react';

/** Calls the latest callback once, `delayMs` after `active` becomes true. */
export function useTimeout(callback: (() => void) | undefined, delayMs: number, active: boolean): void {
  const callLatest = useEffectEvent(() => callback?.());
  useEffect(() => {
    if (!active) return;
    const timer = setTimeout(() => callLatest(), delayMs);
    return () => clearTimeout(timer);
  }, [active, delayMs]);
}
