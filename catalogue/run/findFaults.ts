import type axe from 'axe-core';

/**
 * Finds accessibility faults, such as missing labels and small touch areas. Runs inside a story's iframe.
 */
export async function findFaults(): Promise<string[]> {
  const least = 44;
  const { axe: checker } = window as unknown as { axe: typeof axe };
  const name = (element: Element) => element.outerHTML.replace(/ (class|style)="[^"]*"/g, '').slice(0, 160);

  const { violations } = await checker.run(document, {
    runOnly: { type: 'tag', values: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'] },
    rules: {
      // `findFaintTexts` checks it, with the page as the rule needs it.
      'color-contrast': { enabled: false },
      // Browsers let the keyboard into whatever scrolls.
      'scrollable-region-focusable': { enabled: false },
    },
    // A web view's sandboxed frame can't be reached, and axe's attempt logs a warning.
    iframes: false,
    preload: false,
    resultTypes: ['violations'],
  });
  const faults = violations.map(({ help, nodes }) => `${help}: ${nodes[0]?.html.slice(0, 200)}`);

  const { aria, text } = (checker as unknown as { commons: Commons }).commons;
  checker.setup(document.body);
  for (const element of document.querySelectorAll<HTMLElement>('body *')) {
    if (!canBePressed(element)) continue;
    if (!aria.getRole(element, { noPresentational: true }) || !text.accessibleText(element)) {
      faults.push(`It can be pressed, but has no role or no name: ${name(element)}`);
    }
    const { width, height } = touchArea(element);
    // A document's author decides how large its links are, and how close together.
    if (!element.closest('[role="document"]') && Math.min(width, height) < least - 0.5) {
      faults.push(`${Math.round(width)} × ${Math.round(height)} is too small to touch: ${name(element)}`);
    }
  }
  checker.teardown();
  return faults;

  interface Commons {
    aria: { getRole(element: Element, options: object): string | null };
    text: { accessibleText(element: Element): string };
  }

  /** The outermost element that shows a hand. Fields and links in running text have sizes of their own. */
  function canBePressed(element: HTMLElement): boolean {
    const style = getComputedStyle(element);
    const isOutermost = getComputedStyle(element.parentElement!).cursor !== 'pointer';
    return (
      style.cursor === 'pointer' &&
      isOutermost &&
      style.pointerEvents !== 'none' &&
      !(style.display === 'inline' && element.parentElement!.textContent !== element.textContent) &&
      !element.matches('input, textarea') &&
      element.checkVisibility({ visibilityProperty: true }) &&
      !element.closest('[aria-hidden="true"], [inert]')
    );
  }

  function touchArea(element: HTMLElement) {
    const bounds = element.getBoundingClientRect();
    const around = getComputedStyle(element, '::before');
    const grown = (length: string) => (around.content === 'none' ? 0 : Number.parseFloat(length) || 0);
    return {
      width: Math.max(bounds.width, grown(around.width)),
      height: Math.max(bounds.height, grown(around.height)),
    };
  }
}
