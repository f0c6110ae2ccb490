// The simulated phone's alerts and sheets, on a native <dialog>, which traps the focus and makes the page inert.
import './alert.css';
import { phone } from '@/platform/simulated/phone';
import { getFocusPath, returnFocus } from '@/platform/ui/focus/lastFocus.web';
import type { AlertButton, AlertOptions } from './types';

function element<Name extends keyof HTMLElementTagNameMap>(name: Name, text = '', className = '') {
  const created = document.createElement(name);
  created.textContent = text;
  created.className = className;
  return created;
}

let alerts = 0;

export function showDialog(
  title: string | undefined,
  message: string | undefined,
  choices: AlertButton[],
  options?: AlertOptions,
  className = '',
) {
  const id = `alert${++alerts}`;

  const dialog = element('dialog', '', `alert ${phone.state.os} ${className}`);
  dialog.setAttribute('role', 'alertdialog');
  if (title || message) dialog.setAttribute('aria-labelledby', `${id}-${title ? 'title' : 'text'}`);
  else dialog.setAttribute('aria-label', 'Options');
  if (title) {
    const heading = element('h2', title);
    heading.id = `${id}-title`;
    dialog.append(heading);
  }
  if (message) {
    const text = element('p', message);
    text.id = `${id}-text`;
    if (title) dialog.setAttribute('aria-describedby', text.id);
    dialog.append(text);
  }

  const focusBefore = getFocusPath();
  const close = (choice?: AlertButton) => {
    dialog.close();
    dialog.remove();
    // The browser returns it only to an element that had it until the dialog opened, and is still there.
    returnFocus(focusBefore);
    if (choice) choice.onPress?.();
    else options?.onDismiss?.();
  };

  const row = element('div');
  for (const choice of choices) {
    const button = element('button', choice.text, choice.style);
    button.type = 'button';
    button.onclick = () => close(choice);
    row.append(button);
  }
  dialog.append(row);

  const cancel = choices.find(it => it.style === 'cancel');
  // Left to itself, a browser closes a dialog on the second Escape, whatever the first one was told.
  dialog.setAttribute('closedby', 'none');
  dialog.onkeydown = event => {
    if (event.key !== 'Escape') return;
    event.preventDefault();
    if (cancel || options?.cancelable) close(cancel);
  };
  dialog.onclick = event => {
    if (event.target === dialog && options?.cancelable) close(cancel);
  };

  document.body.append(dialog);
  dialog.showModal();
  return dialog;
}
