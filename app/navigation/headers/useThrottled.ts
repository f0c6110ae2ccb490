import { useState } from 'react';
import { throttleNavigate } from '@/app/design/buttons/throttleNavigate';
import { useStableCallback } from '@/lib/hooks/useStableCallback';

/** Two fast presses open one screen, also when the header is drawn anew between them. */
export function useThrottled<Arguments extends unknown[]>(open: (...args: Arguments) => void) {
  const lasting = useStableCallback(open);
  const [throttled] = useState(() => throttleNavigate(lasting));
  return throttled;
}
