// In a browser: the escape key, and the panel. What is open over the app, such as an alert, has the key for itself.
import { phone } from '../playedPhone/phone';
import { createBack } from './createBack';

export const back = createBack();

phone.listen('back', () => back.press());
window.addEventListener('keydown', event => {
  if (event.key === 'Escape' && !event.defaultPrevented && !document.querySelector('dialog[open]'))
    back.press();
});
