import { useEffect, useEffectEvent } from 'react';
import { network } from '.';

/** While `isWaiting`, calls `onReconnect` when the network returns. */
export function useOnReconnect(isWaiting: boolean, onReconnect: () => void) {
  const report = useEffectEvent(onReconnect);
  useEffect(() => {
    if (!isWaiting) return;
    // The first report isn't a change: what fails online, too, would be tried again without end.
    let wasOffline = false;
    return network.subscribe(isConnected => {
      if (isConnected && wasOffline) report();
      wasOffline = !isConnected;
    });
  }, [isWaiting]);
}
