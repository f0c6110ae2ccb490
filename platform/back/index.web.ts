// Web implementation of the back button: the Escape key and the simulator's panel. An open overlay, such as
// an alert, handles the key itself.
import { isTextField } from '@/platform/keyboard/isTextField';
import { phone } from '@/platform/simulated/phone';
import { createBack } from './createBack';

export const back = createBack();

/** react-native-web renders its modals outside the root, and closes them when Escape is released. */
const isModalOpen = () => document.querySelector('body > :not(#root) [aria-modal="true"]') !== null;

/** The alert or sheet in front. It lies above any modal. */
const getOpenDialog = () => [...document.querySelectorAll('dialog[open]')].at(-1);

phone.listen('back', () => {
  const dialog = getOpenDialog();
  if (dialog) dialog.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
  else if (isModalOpen()) document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
  else back.press();
});

// While it is captured, since react-native-web's text fields don't let the key get any further.
window.addEventListener(
  'keydown',
  event => {
    if (event.key !== 'Escape' || event.isComposing || isModalOpen() || getOpenDialog()) return;
    // As on a phone, where the first press only hides the keyboard.
    if (isTextField(event.target)) event.target.blur();
    else back.press();
  },
  true,
);
