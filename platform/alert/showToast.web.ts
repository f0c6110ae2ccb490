// The simulated phone's toast, in a live region, so that screen readers announce it.
import './alert.css';

const shownFor = 3500;

let frame: HTMLElement | undefined;
let hiding: ReturnType<typeof setTimeout> | undefined;

function createFrame(): HTMLElement {
  const created = document.createElement('div');
  created.className = 'toast-frame';
  created.setAttribute('role', 'status');
  document.body.append(created);
  return created;
}

export function showToast(text: string): void {
  frame ??= createFrame();
  const notice = document.createElement('p');
  notice.className = 'toast';
  notice.textContent = text;
  clearTimeout(hiding);
  // Browsers announce only changes to a live region that already exists.
  setTimeout(() => frame?.replaceChildren(notice));
  hiding = setTimeout(() => notice.remove(), shownFor);
}
