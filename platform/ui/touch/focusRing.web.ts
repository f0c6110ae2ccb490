// Shows a focus ring for keyboard navigation. CSS alone can't tell a tabbed-to field from a touched one.
import './focusRing.css';

const note = (isKeyboard: boolean) => () =>
  document.documentElement.toggleAttribute('data-keyboard', isKeyboard);

document.addEventListener('pointerdown', note(false), true);
document.addEventListener('keydown', event => event.key === 'Tab' && note(true)(), true);
