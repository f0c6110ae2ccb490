// Web implementation of the network status: the browser's connection, which the simulator can cut.
import { phone } from '@/platform/simulated/phone';
import type { Network } from './types';

const isConnected = () => phone.state.isOnline && navigator.onLine;

export const network: Network = {
  subscribe(listener) {
    let reported = isConnected();
    listener(reported);
    const report = () => {
      if (isConnected() === reported) return;
      reported = isConnected();
      listener(reported);
    };
    const unsubscribe = phone.subscribe(report);
    window.addEventListener('online', report);
    window.addEventListener('offline', report);
    return () => {
      unsubscribe();
      window.removeEventListener('online', report);
      window.removeEventListener('offline', report);
    };
  },
};
