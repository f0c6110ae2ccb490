import { useEffect, useState } from 'react';
import { network } from '@/platform/network';

/** Whether the phone is connected; undefined until that is known. */
export function useNetInfo(): { isConnected: boolean | undefined } {
  const [isConnected, setIsConnected] = useState<boolean>();
  useEffect(() => network.subscribe(setIsConnected), []);
  return { isConnected };
}
