/**
 * Whether the catalogue's phones show the same elements with the same texts and styles, apart from their colors. Runs
 * inside the catalogue's page.
 */
export function differOnlyInColors(): boolean {
  const [first, ...others] = Array.from(document.querySelectorAll('iframe'), ({ contentDocument }) =>
    contentDocument!.body.outerHTML
      // React Native's styles are classes, such as "r-backgroundColor-14lw9ot". The colors of shadows differ too.
      .replace(/ ?\br-\w*(color|shadow)-\w+/gi, '')
      .replace(/#[\da-f]{3,8}\b|rgba?\([^)]*\)/gi, '#')
      // Only one of the phones has had the focus.
      .replace('id="root" tabindex="-1"', 'id="root"'),
  );
  return others.every(other => other === first);
}
