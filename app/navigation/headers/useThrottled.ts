import { useState } from 'react';
import { throttleNavigate } from '@/app/design/buttons/throttleNavigate';
import { useStableCallback } from '@/lib/hooks/useStableCallback';

/**
 * Throttles a navigation callback, so that a double tap opens one screen even if the header re-renders in
 * between.
 */
export function useThrottled<Arguments extends unknown[]>(open: (...args: Arguments) => void) {
  const stableCallback = useStableCallback(open);
  const [throttled] = useState(() => throttleNavigate(stableCallback));
  return throttled;
}
