import type axe from 'axe-core';

/**
 * Finds texts with less contrast than WCAG's level AA asks for, except in the given pairs of colors. Runs inside the
 * app's page, which needs axe.
 */
export async function findFaintTexts(exceptions: string[]): Promise<string[]> {
  const { axe: checker } = window as unknown as { axe: typeof axe };
  // The app's body has no height, so axe takes all texts for hidden. With its full height, the stack would let long
  // lists render all their rows.
  const style = document.createElement('style');
  style.textContent = 'html body { height: calc(100vh - 1px) }';
  document.head.append(style);
  const { violations } = await checker.run(document, {
    runOnly: ['color-contrast'],
    iframes: false,
    preload: false,
    resultTypes: ['violations'],
  });
  style.remove();
  return violations
    .flatMap(({ nodes }) => nodes)
    .flatMap(({ html, any: [check] }) => {
      const { fgColor, bgColor, contrastRatio } = check!.data;
      const colors = `${fgColor} on ${bgColor}`;
      const text = html.replace(/ (class|style)="[^"]*"/g, '').slice(0, 160);
      return exceptions.includes(colors) ? [] : [`${colors} is too faint, at ${contrastRatio}:1: ${text}`];
    });
}
