// In a browser: its own connection, which the panel can cut for the app.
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
