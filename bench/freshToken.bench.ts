// What it costs to ask for a fresh token before each request, when the present one is still good.
import { startServer } from '../server/startServer';
import { type Figure, inTurn } from './support/figure';
import { loadInto } from './support/inBrowser';
import type { SlowBrowser } from './support/slowBrowser';

type InPage = Record<'prepare' | 'askForToken' | 'askAnything', () => Promise<number>>;

const rounds = 25;

export async function freshTokenFigures(browser: SlowBrowser): Promise<Figure[]> {
  const server = await startServer({ port: 0 });
  const page = await browser.newPage();
  try {
    // Any address will do: only a page with an address can store something.
    await page.goto(`${server.url}/demo/switches`);
    await loadInto(page, 'freshToken.page.ts');
    const run = (name: keyof InPage) => () =>
      page.evaluate(it => (window as unknown as { bench: InPage }).bench[it](), name);
    await run('prepare')();
    return [
      {
        name: '50 questions for a token that is good, against 50 that are answered at once',
        unit: 'ms',
        ...(await inTurn(rounds, run('askForToken'), run('askAnything'))),
        bound: 5,
      },
    ];
  } finally {
    await page.context().close();
    await server.stop();
  }
}
