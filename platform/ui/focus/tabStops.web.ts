// Finds the elements that the Tab key stops at.

/** In DOM order. */
export const getTabStops = (container: HTMLElement) =>
  [...container.querySelectorAll<HTMLElement>('a, button, input, textarea, [tabindex]')].filter(
    it => it.tabIndex >= 0 && it.getClientRects().length > 0,
  );
