import { reloadAppAsync } from 'expo';
import { BackHandler } from 'react-native';
import type { Runtime } from './types';

// React Native's types leave it out.
declare const HermesInternal: {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean;
    onUnhandled(id: number, error: unknown): void;
  }): void;
};

const longestWait = 500;

export const runtime: Runtime = {
  // The phone runs idle work when an animation leaves it the time.
  afterInteractions: () =>
    new Promise(resolve => requestIdleCallback(() => resolve(), { timeout: longestWait })),
  onUncaughtError(listener) {
    ErrorUtils.setGlobalHandler((error, isFatal) => listener(error, Boolean(isFatal)));
    // A finished build would let a rejected promise go unnoticed.
    HermesInternal.enablePromiseRejectionTracker?.({
      allRejections: true,
      onUnhandled: (_, error) => listener(error, false),
    });
  },
  keepPageWhile: () => {},
  restart() {
    reloadAppAsync().catch(error => console.error('The app could not restart', error));
  },
  exitApp: () => BackHandler.exitApp(),
};
