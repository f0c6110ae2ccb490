// What it costs to list and to save messages on a phone that has kept them for years.
import { bundleDatabaseWorker } from '../scripts/bundlePart';
import { startServer } from '../server/startServer';
import { type Figure, inTurn } from './support/figure';
import { loadInto } from './support/inBrowser';
import type { SlowBrowser } from './support/slowBrowser';

type InPage = typeof import('./messages.page');
declare const bench: InPage;

export async function messagesFigures(browser: SlowBrowser): Promise<Figure[]> {
  const server = await startServer({ port: 0 });
  const worker = await bundleDatabaseWorker();

  /** Each page keeps databases of its own. */
  async function openPage(messages: number) {
    const page = await browser.newPage();
    await page.route('**/worker', route => route.fulfill({ contentType: 'text/javascript', body: worker }));
    await page.goto(`${server.url}/demo/switches`);
    await loadInto(page, 'messages.page.ts');
    await page.evaluate(count => bench.prepare(count), messages);
    return page;
  }

  try {
    const many = await openPage(5000);
    const few = await openPage(500);
    const inbox = await inTurn(
      9,
      () => many.evaluate(() => bench.readInbox()),
      () => few.evaluate(() => bench.readInbox()),
    );
    const saving = await inTurn(
      3,
      () => many.evaluate(() => bench.saveBatch()),
      () => many.evaluate(() => bench.saveOneByOne()),
    );
    await Promise.all([many, few].map(page => page.context().close()));
    return [
      { name: 'the inbox with 5,000 messages, against 500', unit: 'ms', ...inbox, bound: 12 },
      {
        name: '50 messages saved as one batch, against the same statements one by one',
        unit: 'ms',
        ...saving,
        bound: 0.5,
      },
    ];
  } finally {
    await server.stop();
  }
}
