import { type EffectCallback, useEffect, useEffectEvent } from 'react';

/** Runs an effect once on mount, and its cleanup on unmount. */
export function useMount(effect: EffectCallback): void {
  const run = useEffectEvent(effect);
  useEffect(() => run(), []);
}
