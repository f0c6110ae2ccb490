// What it costs to find the way back to an open entry when the tabs are made anew.
import { bundleDatabaseWorker } from '../scripts/bundlePart';
import { startServer } from '../server/startServer';
import { type Figure, inTurn } from './support/figure';
import { loadInto } from './support/inBrowser';
import type { SlowBrowser } from './support/slowBrowser';

type InPage = typeof import('./contentPath.page');
declare const bench: InPage;

export async function contentPathFigures(browser: SlowBrowser): Promise<Figure[]> {
  const server = await startServer({ port: 0 });
  const worker = await bundleDatabaseWorker();

  async function openPage(church: string) {
    const page = await browser.newPage();
    await page.route('**/worker', route => route.fulfill({ contentType: 'text/javascript', body: worker }));
    await page.goto(`${server.url}/demo/switches`);
    await loadInto(page, 'contentPath.page.ts');
    await page.evaluate(name => bench.prepare(name), church);
    return page;
  }

  try {
    const [long, short] = [await openPage('northgate'), await openPage('lighthouse')];
    const times = await inTurn(
      9,
      () => long.evaluate(() => bench.findWay()),
      () => short.evaluate(() => bench.findWay()),
    );
    await Promise.all([long, short].map(page => page.context().close()));
    return [
      {
        name: 'the way to an entry of a list of 8,000, against one of an archive of 260',
        unit: 'ms',
        ...times,
        bound: 2,
      },
    ];
  } finally {
    await server.stop();
  }
}
