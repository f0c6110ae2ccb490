import { useState } from 'react';
import { useTimeout } from '@/lib/hooks/useTimeout';

/** True for `duration` milliseconds, once in a cell's life: from the first time that `active` is true. */
export function useCellVisibilityEffect(active: boolean, duration = 10_000): boolean {
  const [hasStarted, setHasStarted] = useState(active);
  const [hasEnded, setHasEnded] = useState(false);
  if (active && !hasStarted) setHasStarted(true);
  useTimeout(() => setHasEnded(true), duration, hasStarted);
  return hasStarted && !hasEnded;
}
