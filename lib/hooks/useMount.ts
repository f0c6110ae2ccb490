import { type EffectCallback, useEffect, useEffectEvent } from 'react';

/** Runs an effect once, after the component's first drawing, and what it returns when the component goes. */
export function useMount(effect: EffectCallback): void {
  const run = useEffectEvent(effect);
  useEffect(() => run(), []);
}
