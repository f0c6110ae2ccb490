import type { Opened } from './open';

/**
 * Records each time one of the texts appears in the app, however briefly, and "nothing" for a blank page.
 * What is already visible is recorded first.
 */
export async function watchSights(app: Opened['app'], texts: string[]): Promise<() => Promise<string[]>> {
  const noted = await app.locator('body').evaluateHandle((body: HTMLElement, watched) => {
    const sights: string[] = [];
    let before: string[] = [];
    new MutationObserver(() => {
      // biome-ignore lint/performance/useDomNodeTextContent: only what is shown counts
      const page = body.innerText;
      const now = page.trim() ? watched.filter(text => page.includes(text)) : ['nothing'];
      sights.push(...now.filter(text => !before.includes(text)));
      before = now;
    }).observe(body, { subtree: true, childList: true, attributes: true });
    body.dataset.watched = '';
    return sights;
  }, texts);
  return () => noted.jsonValue();
}
