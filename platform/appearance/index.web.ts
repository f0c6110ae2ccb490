// Web implementation of the color scheme: the simulator's choice, or else the system's.
import { useSyncExternalStore } from 'react';
import { phone } from '@/platform/simulated/phone';
import { createStatusBar } from './createStatusBar';
import type { UseColorScheme } from './types';

const computerIsDark = window.matchMedia('(prefers-color-scheme: dark)');

const schemeNow = () => phone.state.scheme ?? (computerIsDark.matches ? 'dark' : 'light');

function subscribe(onChange: () => void) {
  const unsubscribe = phone.subscribe(onChange);
  computerIsDark.addEventListener('change', onChange);
  return () => {
    unsubscribe();
    computerIsDark.removeEventListener('change', onChange);
  };
}

// For what the browser renders itself: scroll bars, alerts, the icons in inputs.
const showScheme = () => {
  document.documentElement.style.colorScheme = schemeNow();
};
showScheme();
subscribe(showScheme);

export const useColorScheme: UseColorScheme = () => useSyncExternalStore(subscribe, schemeNow);

export const { setStatusBar, pushStatusBar } = createStatusBar(look => phone.leave({ statusBar: look }));
