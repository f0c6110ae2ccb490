// What a new user sees first: the finder's card slides in as smoothly as a plain view.
import { startServer } from '../server/startServer';
import { type Figure, inTurn } from './support/figure';
import { loadInto } from './support/inBrowser';
import type { SlowBrowser } from './support/slowBrowser';

type InPage = typeof import('./finder.page');

export async function finderFigures(browser: SlowBrowser): Promise<Figure[]> {
  const server = await startServer({ port: 0 });
  const page = await browser.newPage();
  try {
    await page.goto(`${server.url}/demo/switches`);
    await loadInto(page, 'finder.page.tsx');
    const run = (name: keyof InPage) => () =>
      page.evaluate(it => (window as unknown as { bench: InPage }).bench[it](), name) as Promise<number>;
    await run('prepare')();
    return [
      {
        name: 'the slowest frames while the finder slides in, against a plain view',
        unit: 'ms',
        ...(await inTurn(7, run('keyword'), run('plain'))),
        bound: 1.5,
      },
    ];
  } finally {
    await page.context().close();
    await server.stop();
  }
}
