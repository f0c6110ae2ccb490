// Tries again what only lacked the network.
import { useEffect, useEffectEvent, useRef } from 'react';
import { getNetworkStatus } from '../../shell/global';
import { useAppSelector } from '../../shell/hooks';

/** Calls back each time the phone comes back online. Before the first report it doesn't count as offline. */
export function useRefetchWhenOnline(callback: () => void): void {
  const isOnline = useAppSelector(getNetworkStatus);
  const wasOnline = useRef(isOnline);
  const callLatest = useEffectEvent(callback);
  useEffect(() => {
    if (isOnline && wasOnline.current === false) callLatest();
    wasOnline.current = isOnline;
  }, [isOnline]);
}

export const useRefetchOnError = (refetch: () => void, hasFailed: boolean | undefined) =>
  useRefetchWhenOnline(() => {
    if (hasFailed) refetch();
  });
