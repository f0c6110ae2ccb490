import type { Page } from 'playwright-core';

/** Waits for what the app loads in the background, such as 300 bookmarks: until a second without a slow frame. */
export async function waitForRest(page: Page) {
  await page.waitForLoadState('networkidle');
  await page.evaluate(async () => {
    const giveUpAt = performance.now() + 15_000;
    let slowAt = performance.now();
    for (let last = slowAt; last - slowAt < 1000 && last < giveUpAt; ) {
      const now = await new Promise<number>(requestAnimationFrame);
      if (now - last > 50) slowAt = now;
      last = now;
    }
  });
}
