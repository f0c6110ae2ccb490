// Drops the second click of a double click when the first has closed or opened a screen. The browser would give it to
// whatever is there now.
const pressable = 'a, button, input, textarea, [role], [tabindex]';

let last: Element | undefined;

document.addEventListener(
  'click',
  event => {
    const target = event.target as Element;
    const isGone = last?.getClientRects().length === 0;
    last = target.closest(pressable) ?? target;
    if (event.detail < 2 || !isGone) return;
    event.preventDefault();
    event.stopPropagation();
  },
  true,
);
