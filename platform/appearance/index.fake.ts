import { useSyncExternalStore } from 'react';
import type { ColorScheme, SetStatusBar, StatusBar, UseColorScheme } from './types';

let scheme: ColorScheme = 'light';
const watchers = new Set<() => void>();

export const fakeAppearance = {
  statusBar: {} as StatusBar,
  choose(chosen: ColorScheme) {
    scheme = chosen;
    for (const watcher of watchers) watcher();
  },
  reset() {
    fakeAppearance.statusBar = {};
    fakeAppearance.choose('light');
  },
};

const subscribe = (watcher: () => void) => {
  watchers.add(watcher);
  return () => watchers.delete(watcher);
};

export const useColorScheme: UseColorScheme = () => useSyncExternalStore(subscribe, () => scheme);

export const setStatusBar: SetStatusBar = look => {
  fakeAppearance.statusBar = { ...fakeAppearance.statusBar, ...look };
};
