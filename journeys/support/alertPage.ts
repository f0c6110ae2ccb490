// Runs in the browser, as `window.alerts`: shows an alert, and tells the journey which button was pressed.
import { alert } from '@/platform/alert';
import type { AlertButton } from '@/platform/alert/types';

declare function answer(text: AlertButton['text']): void;

export const ask = (buttons: AlertButton[]) =>
  alert(
    'Disconnect?',
    'Your bookmarks stay.',
    buttons.map(button => ({ ...button, onPress: () => answer(button.text) })),
  );
