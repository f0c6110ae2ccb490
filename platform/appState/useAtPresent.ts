// Reads what depends on the present. React Compiler keeps the result of a plain call for as long as its arguments are the
// same, so on a screen that stays open "5m" would never become "6m".
import { useSyncExternalStore } from 'react';
import { appState } from '@/platform/appState';

const MINUTE_MS = 60_000;

const listeners = new Set<() => void>();
const lookAgain = () => {
  for (const listener of [...listeners]) listener();
};
let stop = () => {};

/** One timer serves all components. */
function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  if (listeners.size === 1) {
    const timer = setInterval(lookAgain, MINUTE_MS);
    const unsubscribe = appState.subscribe(lookAgain);
    stop = () => {
      clearInterval(timer);
      unsubscribe();
    };
  }
  return () => {
    listeners.delete(listener);
    if (!listeners.size) stop();
  };
}

/** Reads again each minute, and when the user returns to the app. Re-renders only if the value has changed. */
export const useAtPresent = <Value extends string | number | boolean | undefined>(read: () => Value): Value =>
  useSyncExternalStore(subscribe, read);
