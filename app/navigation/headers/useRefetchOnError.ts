import { useEffect, useEffectEvent, useRef } from 'react';
import { getNetworkStatus } from '../../shell/global';
import { useAppSelector } from '../../shell/hooks';

/** Tries again what has failed each time the phone comes back online. Until the first report it isn't offline. */
export function useRefetchOnError(refetch: () => void, hasFailed: boolean): void {
  const isOnline = useAppSelector(getNetworkStatus);
  const wasOnline = useRef(isOnline);
  const refetchIfFailed = useEffectEvent(() => {
    if (hasFailed) refetch();
  });
  useEffect(() => {
    if (isOnline && wasOnline.current === false) refetchIfFailed();
    wasOnline.current = isOnline;
  }, [isOnline]);
}
