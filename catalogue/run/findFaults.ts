import type axe from 'axe-core';

/**
 * Finds accessibility faults, such as missing labels and small touch areas. Runs inside a story's iframe. With
 * `isRecolored`, another iframe with the same elements in other colors has been checked.
 */
export async function findFaults(isRecolored: boolean): Promise<string[]> {
  const least = 44;
  const { axe: checker } = window as unknown as { axe: typeof axe };
  const name = (element: Element) => element.outerHTML.replace(/ (class|style)="[^"]*"/g, '').slice(0, 160);

  const { _audit: audit, commons } = checker as unknown as Internals;
  /** The checker is slow, even for rules that no element is subject to. */
  const applies = ({ id, selector }: Rule) =>
    // Besides `findFaintTexts`, it is the only one that looks at colors.
    (!isRecolored || id === 'link-in-text-block') &&
    // It reads all texts with a style of their own, but only finds spacing that is marked as important.
    (id !== 'avoid-inline-spacing' || document.querySelector('[style*="important"]')) &&
    document.querySelector(selector);
  const idle = audit.rules.filter(rule => !applies(rule));
  if (isRecolored && idle.length === audit.rules.length) return [];

  const { violations } = await checker.run(document, {
    runOnly: { type: 'tag', values: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'] },
    rules: {
      ...Object.fromEntries(idle.map(({ id }) => [id, { enabled: false }])),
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

  if (isRecolored) return faults;
  const pressable = [...document.querySelectorAll<HTMLElement>('body *')].filter(canBePressed);
  if (!pressable.length) return faults;
  const { aria, text } = commons;
  checker.setup(document.body);
  for (const element of pressable) {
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

  interface Rule {
    id: string;
    selector: string;
  }

  interface Internals {
    _audit: { rules: Rule[] };
    commons: {
      aria: { getRole(element: Element, options: object): string | null };
      text: { accessibleText(element: Element): string };
    };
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
