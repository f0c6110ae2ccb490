import { useSyncExternalStore } from 'react';
import { createStatusBar } from './createStatusBar';
import type { ColorScheme, PushStatusBar, SetStatusBar, StatusBar, UseColorScheme } from './types';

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
    statusBar = createStatusBar(show);
    fakeAppearance.choose('light');
  },
};

const subscribe = (watcher: () => void) => {
  watchers.add(watcher);
  return () => watchers.delete(watcher);
};

export const useColorScheme: UseColorScheme = () => useSyncExternalStore(subscribe, () => scheme);

const show = (look: StatusBar) => {
  fakeAppearance.statusBar = look;
};

let statusBar = createStatusBar(show);

export const setStatusBar: SetStatusBar = look => statusBar.setStatusBar(look);
export const pushStatusBar: PushStatusBar = look => statusBar.pushStatusBar(look);
