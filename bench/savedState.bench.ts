// What it costs to keep the state: a small change beside much that stays, and the way back at the next start.
import { startServer } from '../server/startServer';
import { type Figure, inTurn } from './support/figure';
import { loadInto } from './support/inBrowser';
import type { SlowBrowser } from './support/slowBrowser';

type InPage = Record<'prepare' | 'saveSmall' | 'saveAll' | 'restore' | 'parse', () => Promise<number>>;

const rounds = 15;

export async function savedStateFigures(browser: SlowBrowser): Promise<Figure[]> {
  const server = await startServer({ port: 0 });
  const page = await browser.newPage();
  try {
    // Any address will do: only a page with an address can store something.
    await page.goto(`${server.url}/demo/switches`);
    await loadInto(page, 'savedState.page.ts');
    const run = (name: keyof InPage) => () =>
      page.evaluate(it => (window as unknown as { bench: InPage }).bench[it](), name);
    await run('prepare')();
    return [
      {
        name: 'saving a small slice beside 1 MB, against all anew',
        unit: 'ms',
        ...(await inTurn(rounds, run('saveSmall'), run('saveAll'))),
        bound: 0.2,
      },
      {
        name: 'restoring 1 MB, against reading and parsing its text',
        unit: 'ms',
        ...(await inTurn(rounds, run('restore'), run('parse'))),
        bound: 3,
      },
    ];
  } finally {
    await page.context().close();
    await server.stop();
  }
}
