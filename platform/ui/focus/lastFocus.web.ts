// Remembers where the keyboard focus was, so that it can return there even if that element is gone by then.
import { isShown } from './tabStops.web';

/** An element and all around it, from the inside out. */
export type FocusPath = HTMLElement[];

function pathOf(element: HTMLElement | null): FocusPath {
  const path: FocusPath = [];
  for (let it = element; it && it !== document.body; it = it.parentElement) path.push(it);
  return path;
}

export const isFocusLost = () => document.activeElement === document.body;

let last: FocusPath = [];

/** The path of the focused element, or of the last one, which may have been removed or blurred by Enter. */
export const getFocusPath = (): FocusPath =>
  isFocusLost() ? last : pathOf(document.activeElement as HTMLElement | null);

/** A view that isn't focusable by itself stays so: a click on its blank space would take the arrow keys to it. */
export function focusOnce(element: HTMLElement) {
  element.focus({ preventScroll: true });
  if (document.activeElement === element || element.hasAttribute('tabindex')) return;
  element.tabIndex = -1;
  element.focus({ preventScroll: true });
  const forget = () => {
    // Only the window has lost the focus, and gives it back to the element.
    if (document.activeElement === element) return;
    element.removeAttribute('tabindex');
    element.removeEventListener('blur', forget);
  };
  element.addEventListener('blur', forget);
  // A view on a covered screen can't take the focus, so it never loses it either.
  forget();
}

/**
 * Moves the focus to the element, or to the nearest around it that is still there. Does nothing if the focus is already
 * somewhere else.
 */
export function returnFocus(path: FocusPath) {
  if (!isFocusLost()) return;
  path[0]?.focus({ preventScroll: true });
  // Also to the element itself, if it is one that `focusOnce` had focused.
  for (const place of path) {
    if (!isFocusLost()) return;
    if (isShown(place)) focusOnce(place);
  }
}

document.addEventListener('focusin', ({ target }) => {
  last = pathOf(target as HTMLElement);
});

/** Whoever presses beside a field has left it, and closing a later dialog must not open its keyboard again. */
document.addEventListener(
  'pointerdown',
  ({ target }) => {
    if (!last[0]?.contains(target as Node)) last = [];
  },
  true,
);
