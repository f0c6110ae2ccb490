// Web implementation of the keyboard: the browser makes room for an on-screen keyboard itself.
import { isTextField } from './isTextField';
import type { ScreenKeyboard } from './types';

export const keyboard: ScreenKeyboard = {
  dismiss() {
    // A button keeps the focus, so that it returns there once what it has opened is closed. A frame may hold a field.
    const focused = document.activeElement;
    if (isTextField(focused) || focused instanceof HTMLIFrameElement) focused.blur();
  },
  subscribe: () => () => {},
  subscribeToVisibility: () => () => {},
};
