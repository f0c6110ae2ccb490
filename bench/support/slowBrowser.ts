// A Chromium as slow as an old phone.
import { chromium, type Page } from 'playwright-core';
import { findBrowser } from '../../scripts/findBrowser';

/**
 * A factor on CPU time: at 4, a script that takes 10 ms takes about 40 ms.
 */
const timesSlower = 4;

export interface SlowBrowser {
  /** A page with nothing stored and nothing cached. */
  newPage(): Promise<Page>;
  close(): Promise<void>;
}

export async function slowBrowser(): Promise<SlowBrowser> {
  const browser = await chromium.launch({
    executablePath: findBrowser(),
    args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
  });
  return {
    async newPage() {
      // A context shares no storage or cache with another, so pages can't warm each other up.
      const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
      const page = await context.newPage();
      const session = await context.newCDPSession(page);
      // Set before the page is handed out, so that its first load is slowed too.
      await session.send('Emulation.setCPUThrottlingRate', { rate: timesSlower });
      return page;
    },
    // Ends the pages and their contexts too, which nothing here closes singly.
    close: () => browser.close(),
  };
}
