import type { Network } from './types';

const listeners = new Set<(isConnected: boolean) => void>();
let isConnected = true;

export const network: Network = {
  subscribe(listener) {
    const subscription = (connected: boolean) => listener(connected);
    listeners.add(subscription);
    listener(isConnected);
    return () => listeners.delete(subscription);
  },
};

export const fakeNetwork = {
  connect(connected: boolean) {
    if (connected === isConnected) return;
    isConnected = connected;
    for (const listener of [...listeners]) listener(connected);
  },
  reset() {
    listeners.clear();
    isConnected = true;
  },
};
