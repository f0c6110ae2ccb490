import { useLayoutEffect, useState } from 'react';
import { network } from '@/platform/network';

/** Whether the phone is connected; undefined until that is known. */
export function useNetInfo(): { isConnected: boolean | undefined } {
  const [isConnected, setIsConnected] = useState<boolean>();
  // Before the first paint, since the offline banner moves the screen down.
  useLayoutEffect(() => network.subscribe(setIsConnected), []);
  return { isConnected };
}
