// In a browser: whatever keyboard there is, the browser makes room for it.
import type { ScreenKeyboard } from './types';

export const keyboard: ScreenKeyboard = {
  dismiss() {
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
  },
  subscribe: () => () => {},
};
