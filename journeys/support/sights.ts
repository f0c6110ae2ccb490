import type { Opened } from './open';

/**
 * Notes each time that one of the texts comes up in the app, however briefly, and "nothing" for a page without any
 * text. What stands there already is noted first.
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
