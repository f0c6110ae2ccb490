// Web implementation of the back button: the Escape key and the simulator's panel. An open overlay, such as
// an alert, handles the key itself.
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
window.addEventListener('keydown', event => {
  if (event.key !== 'Escape' || event.defaultPrevented) return;
  if (!isModalOpen() && !getOpenDialog()) back.press();
});
