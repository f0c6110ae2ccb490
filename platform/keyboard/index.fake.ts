import type { KeyboardWatcher, ScreenKeyboard } from './types';

const watchers = new Set<KeyboardWatcher>();

export const fakeKeyboard = {
  /** How often the app has sent it away. */
  dismissed: 0,
  show(height: number) {
    for (const watcher of [...watchers]) watcher.willShow(height);
  },
  hide() {
    for (const watcher of [...watchers]) watcher.willHide();
  },
  reset() {
    watchers.clear();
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
};
