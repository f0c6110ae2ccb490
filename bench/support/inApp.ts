// Measures scrolling and typing on any page. The functions that run there must not name a function of their own, since
// tsx would have each such name call a helper that the page doesn't have.
import type { Locator, Page } from 'playwright-core';

interface Scroll {
  /** Both in points. */
  distance: number;
  perFrame?: number;
}

/** After a click the mouse would stay over the screen, and every frame would look for what is under it. */
const removeMouse = (page: Page) => page.mouse.move(-10, -10);

/** One late frame already counts as 2, since a frame lasts 17 ms. */
export const flungListBound = 2.2;

/** The 95th percentile of the frames while the list around that element scrolls down from its top, where it ends again. */
export async function flyDown(inList: Locator, { distance, perFrame = 100 }: Scroll): Promise<number> {
  await removeMouse(inList.page());
  return inList.evaluate(
    async (inner, { end, step }) => {
      let element = inner;
      while (element.scrollHeight < element.clientHeight + 200) element = element.parentElement!;
      const frames: number[] = [];
      let last = await new Promise<number>(requestAnimationFrame);
      const giveUpAt = last + 120_000;
      // At the end of the loaded rows it waits for the next page.
      while (element.scrollTop < end && last < giveUpAt) {
        element.scrollTop += step;
        const now = await new Promise<number>(requestAnimationFrame);
        frames.push(now - last);
        last = now;
      }
      if (element.scrollTop < end) throw new Error(`It ended at ${element.scrollTop}`);
      element.scrollTop = 0;
      return frames.sort((a, b) => a - b)[Math.floor(frames.length * 0.95)]!;
    },
    { end: distance, step: perFrame },
  );
}

/** The 95th percentile of the frames while a strip turns that many pages, one after the other. */
export async function turnPages(strip: Locator, pages: number): Promise<number> {
  await removeMouse(strip.page());
  return strip.evaluate(async (element, count) => {
    const frames: number[] = [];
    let last = await new Promise<number>(requestAnimationFrame);
    const first = Math.round(element.scrollLeft / element.clientWidth);
    for (let page = first + 1; page <= first + count; page++) {
      // As at the end of a swipe. The page comes to rest, and shows what it loads.
      element.scroll({ left: page * element.clientWidth, behavior: 'smooth' });
      for (const end = last + 800; last < end; ) {
        const now = await new Promise<number>(requestAnimationFrame);
        frames.push(now - last);
        last = now;
      }
    }
    const reached = Math.round(element.scrollLeft / element.clientWidth) - first;
    if (reached !== count) throw new Error(`It turned ${reached} pages instead of ${count}`);
    return frames.sort((a, b) => a - b)[Math.floor(frames.length * 0.95)]!;
  }, pages);
}

/** The mean time from a keystroke until its paint. Keystrokes come at all points between two frames, as a user's do. */
export async function typeInto(field: Locator): Promise<number> {
  await removeMouse(field.page());
  return field.evaluate(async (element: HTMLInputElement | HTMLTextAreaElement) => {
    const text = 'Maria Magdalena';
    element.focus();
    element.select();
    await new Promise(resolve => setTimeout(resolve, 500));
    let time = 0;
    for (const [position, letter] of [...text].entries()) {
      await new Promise(requestAnimationFrame);
      await new Promise(resolve => setTimeout(resolve, 50 + position));
      const begun = performance.now();
      document.execCommand('insertText', false, letter);
      await new Promise(requestAnimationFrame);
      // A task that is queued during a frame runs after that frame's paint.
      await new Promise(resolve => setTimeout(resolve));
      time += performance.now() - begun;
    }
    if (element.value !== text) throw new Error(`The field holds "${element.value}"`);
    return time / text.length;
  });
}
