// Shows where the keyboard is. Style sheets can't tell a field that was tabbed to from one that was touched.
import './focusRing.css';

const note = (isKeyboard: boolean) => () =>
  document.documentElement.toggleAttribute('data-keyboard', isKeyboard);

document.addEventListener('pointerdown', note(false), true);
document.addEventListener('keydown', event => event.key === 'Tab' && note(true)(), true);
