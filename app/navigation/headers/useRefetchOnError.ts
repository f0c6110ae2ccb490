import { useEffect, useEffectEvent, useRef } from 'react';
import { getNetworkStatus } from '@/app/core/store/global';
import { useAppSelector } from '@/app/core/store/hooks';

/** Calls back each time the phone comes back online. Until the first report it isn't offline. */
function useRefetchWhenOnline(callback: () => void): void {
  const isOnline = useAppSelector(getNetworkStatus);
  const wasOnline = useRef(isOnline);
  const tell = useEffectEvent(callback);
  useEffect(() => {
    if (isOnline && wasOnline.current === false) tell();
    wasOnline.current = isOnline;
  }, [isOnline]);
}

/** Tries again what has failed. */
export function useRefetchOnError(refetch: () => void, hasFailed: boolean): void {
  useRefetchWhenOnline(() => {
    if (hasFailed) refetch();
  });
}
