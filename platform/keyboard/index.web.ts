// Web implementation of the keyboard: the browser makes room for an on-screen keyboard itself.
import type { ScreenKeyboard } from './types';

export const keyboard: ScreenKeyboard = {
  dismiss() {
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
  },
  subscribe: () => () => {},
  subscribeToVisibility: () => () => {},
};
