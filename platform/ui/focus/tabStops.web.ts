// Finds the elements that the Tab key stops at.

/** An inert element is only transparent, and can't take the focus. */
export const isShown = (element: HTMLElement) =>
  element.getClientRects().length > 0 && !element.closest('[inert]');

/** In DOM order. */
export const getTabStops = (container: HTMLElement) =>
  [...container.querySelectorAll<HTMLElement>('a, button, input, textarea, iframe, [tabindex]')].filter(
    it => it.tabIndex >= 0 && isShown(it),
  );
