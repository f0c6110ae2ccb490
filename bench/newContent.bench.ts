// What new content costs: on its way, when it takes its place, and while the bar tells of it.
import { bundleDatabaseWorker } from '../scripts/bundlePart';
import { startServer } from '../server/startServer';
import { type Figure, inTurn } from './support/figure';
import { loadInto } from './support/inBrowser';
import type { SlowBrowser } from './support/slowBrowser';

type InPage = Record<keyof typeof import('./newContent.page'), () => Promise<number>>;

export async function newContentFigures(browser: SlowBrowser): Promise<Figure[]> {
  const server = await startServer({ port: 0 });
  const page = await browser.newPage();
  const worker = await bundleDatabaseWorker();
  try {
    await page.route('**/worker', route => route.fulfill({ contentType: 'text/javascript', body: worker }));
    await page.goto(`${server.url}/demo/switches`);
    await loadInto(page, 'newContent.page.tsx');
    const run = (name: keyof InPage) => () =>
      page.evaluate(it => (window as unknown as { bench: InPage }).bench[it](), name);

    await run('install')();
    const figures: Figure[] = [
      {
        name: 'the first read with new content waiting, against without',
        unit: 'ms',
        ...(await inTurn(7, run('readStaged'), run('readUnstaged'))),
        bound: 3,
      },
      {
        name: '100 small reads through the app, against the bare file',
        unit: 'ms',
        ...(await inTurn(15, run('readOften'), run('readOftenBare'))),
        bound: 1.3,
      },
      {
        name: 'a download into its file, against a plain fetch',
        unit: 'ms',
        ...(await inTurn(7, run('download'), run('fetchPlain'))),
        bound: 3,
      },
    ];
    await run('draw')();
    server.world.switches.calls = [{ path: '/content', rate: 3_000_000 }];
    figures.push({
      name: 'the slowest frames during a download, against the page at rest',
      unit: 'ms',
      ...(await inTurn(7, run('framesWhileDownloading'), run('framesAtRest'))),
      bound: 1.5,
    });
    return figures;
  } finally {
    await page.context().close();
    await server.stop();
  }
}
