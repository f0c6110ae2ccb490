import type { KeyboardWatcher, ScreenKeyboard } from './types';

const watchers = new Set<KeyboardWatcher>();
const listeners = new Set<(isVisible: boolean) => void>();

export const fakeKeyboard = {
  /** How often the app has sent it away. */
  dismissed: 0,
  show(height: number) {
    for (const watcher of [...watchers]) watcher.willShow(height);
    for (const listener of [...listeners]) listener(true);
  },
  hide() {
    for (const watcher of [...watchers]) watcher.willHide();
    for (const listener of [...listeners]) listener(false);
  },
  reset() {
    watchers.clear();
    listeners.clear();
    fakeKeyboard.dismissed = 0;
  },
};

export const keyboard: ScreenKeyboard = {
  dismiss() {
    fakeKeyboard.dismissed++;
  },
  subscribe(watcher) {
    watchers.add(watcher);
    return () => watchers.delete(watcher);
  },
  subscribeToVisibility(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
