// What it costs to build all screens anew, as each change of tabs does.
import { bundleDatabaseWorker } from '../scripts/bundlePart';
import { startServer } from '../server/startServer';
import { type Figure, inTurn } from './support/figure';
import { loadInto } from './support/inBrowser';
import type { SlowBrowser } from './support/slowBrowser';

type InPage = typeof import('./tabs.page');

export async function tabsFigures(browser: SlowBrowser): Promise<Figure[]> {
  const server = await startServer({ port: 0 });
  const worker = await bundleDatabaseWorker();

  async function open(church: string) {
    const page = await browser.newPage();
    await page.route('**/worker', route => route.fulfill({ contentType: 'text/javascript', body: worker }));
    await page.goto(`${server.url}/demo/switches`);
    await loadInto(page, 'tabs.page.ts');
    await page.evaluate(name => (window as unknown as { bench: InPage }).bench.install(name), church);
    return {
      renew: async () => {
        await page.bringToFront();
        return page.evaluate(() => (window as unknown as { bench: InPage }).bench.renew());
      },
      close: () => page.context().close(),
    };
  }

  const large = await open('northgate');
  const usual = await open('lighthouse');
  try {
    return [
      {
        name: 'new tabs until their screens stand, in a church with 20,000 entries against a usual one',
        unit: 'ms',
        ...(await inTurn(15, large.renew, usual.renew)),
        bound: 1.5,
      },
    ];
  } finally {
    await Promise.all([large.close(), usual.close()]);
    await server.stop();
  }
}
