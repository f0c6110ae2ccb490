// What it costs that every action leaves a trace for crash reports.
import { startServer } from '../server/startServer';
import { type Figure, inTurn } from './support/figure';
import { loadInto } from './support/inBrowser';
import type { SlowBrowser } from './support/slowBrowser';

type InPage = Record<'prepare' | 'withReports' | 'without', () => Promise<number>>;

const rounds = 25;

export async function telemetryFigures(browser: SlowBrowser): Promise<Figure[]> {
  const server = await startServer({ port: 0 });
  const page = await browser.newPage();
  try {
    // Any address will do: only a page with an address can store something.
    await page.goto(`${server.url}/demo/switches`);
    await loadInto(page, 'telemetry.page.ts');
    const run = (name: keyof InPage) => () =>
      page.evaluate(it => (window as unknown as { bench: InPage }).bench[it](), name);
    await run('prepare')();
    return [
      {
        name: '1,000 actions of 1 MB with breadcrumbs and the watch for errors, against without',
        unit: 'ms',
        ...(await inTurn(rounds, run('withReports'), run('without'))),
        bound: 1.2,
      },
    ];
  } finally {
    await page.context().close();
    await server.stop();
  }
}
