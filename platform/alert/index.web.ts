// In a browser: a dialog inside the phone. The browser's own <dialog> keeps the focus in and the page behind still.
import './alert.css';
import { phone } from '../playedPhone/phone';
import type { Alert, AlertButton } from './types';

function element<Name extends keyof HTMLElementTagNameMap>(name: Name, text = '', className = '') {
  const created = document.createElement(name);
  created.textContent = text;
  created.className = className;
  return created;
}

let alerts = 0;

export const alert: Alert = (title, message, buttons, options) => {
  const choices: AlertButton[] = buttons?.length ? buttons : [{ text: 'OK' }];
  const id = `alert${++alerts}`;

  const dialog = element('dialog', '', `alert ${phone.state.os}`);
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-labelledby', `${id}-title`);
  const heading = element('h2', title);
  heading.id = `${id}-title`;
  dialog.append(heading);
  if (message) {
    const text = element('p', message);
    text.id = `${id}-text`;
    dialog.setAttribute('aria-describedby', text.id);
    dialog.append(text);
  }

  const close = (choice?: AlertButton) => {
    dialog.close();
    dialog.remove();
    choice?.onPress?.();
  };

  const row = element('div');
  for (const choice of choices) {
    const button = element('button', choice.text, choice.style);
    button.type = 'button';
    button.onclick = () => close(choice);
    row.append(button);
  }
  dialog.append(row);

  // Left to itself, a browser closes a dialog on the second Escape, whatever the first one was told.
  dialog.setAttribute('closedby', 'none');
  dialog.onkeydown = event => {
    if (event.key !== 'Escape') return;
    event.preventDefault();
    const cancel = choices.find(it => it.style === 'cancel');
    if (cancel || options?.cancelable) close(cancel);
  };
  dialog.onclick = event => {
    if (event.target === dialog && options?.cancelable) close();
  };

  document.body.append(dialog);
  dialog.showModal();
};
