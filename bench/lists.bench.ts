// What long lists cost: opening one, flying through it, and coming back to it.
import Database from 'better-sqlite3';
import { bundleDatabaseWorker } from '../scripts/bundlePart';
import { publishedFile } from '../server/content/demoChurches';
import { startServer } from '../server/startServer';
import { type Figure, inTurn } from './support/figure';
import { loadInto } from './support/inBrowser';
import type { SlowBrowser } from './support/slowBrowser';

type Screen = typeof import('./listScreen');
type Numbers = {
  [Name in keyof Screen]: Screen[Name] extends (...args: never) => infer Answer ? Answer : never;
};

const manyRows = 5000;

/** Northgate's talks as "long", and twenty of them as "short". */
function content(): Buffer {
  const file = new Database(publishedFile('northgate', '1', { now: new Date() })!);
  const longest = file
    .prepare('SELECT parent FROM container_children GROUP BY parent ORDER BY count(*) DESC LIMIT 1')
    .pluck()
    .get();
  file.prepare("UPDATE container_children SET parent = 'long' WHERE parent = ?").run(longest);
  file.exec(`INSERT INTO container_children (parent, child, type, position)
    SELECT 'short', child, type, position FROM container_children WHERE parent = 'long' LIMIT 20`);
  return file.serialize();
}

export async function listFigures(browser: SlowBrowser): Promise<Figure[]> {
  const server = await startServer({ port: 0 });
  const file = content();
  const worker = await bundleDatabaseWorker();
  const page = await browser.newPage();
  try {
    await page.route('**/worker', route => route.fulfill({ contentType: 'text/javascript', body: worker }));
    await page.route('**/content/bench', route =>
      route.fulfill({ body: file, contentType: 'application/octet-stream' }),
    );
    await page.goto(`${server.url}/demo/switches`);
    await loadInto(page, 'lists.page.ts');
    const call = <Name extends keyof Screen>(name: Name, ...args: Parameters<Screen[Name]>) =>
      page.evaluate(
        ([it, given]) =>
          (window as unknown as { bench: { call(...all: unknown[]): Promise<unknown> } }).bench.call(
            it,
            ...given,
          ),
        [name, args] as const,
      ) as Promise<Awaited<Numbers[Name]>>;

    await call('install');
    await call('open', 'short');
    const opening = await inTurn(
      15,
      () => call('open', 'long'),
      () => call('open', 'short'),
    );
    await call('open', 'long');
    const elementsAtFirst = await call('countElements');
    const flying = await inTurn(
      1,
      () => call('flyOverRows', manyRows),
      () => call('flyOverNothing', manyRows),
    );
    const elementsThen = await call('countElements');
    const comingBack = await inTurn(
      15,
      () => call('comeBackTo', manyRows),
      () => call('comeBackTo', 10),
    );
    const reading = await inTurn(
      25,
      () => call('readPage', 'long'),
      () => call('readBare', 'long'),
    );
    return [
      { name: 'opening a list of 8,000, against a list of 20', unit: 'ms', ...opening, bound: 1.3 },
      {
        name: 'the slowest frames while 5,000 rows fly past, against an empty page',
        unit: 'ms',
        ...flying,
        bound: 1.5,
      },
      {
        name: 'elements on the page after that, against the first screenful',
        unit: 'elements',
        measured: elementsThen,
        against: elementsAtFirst,
        bound: 1.5,
      },
      { name: 'coming back to row 5,000, against row 10', unit: 'ms', ...comingBack, bound: 1.3 },
      {
        name: 'a page of 100 rows with its marks, against the bare SELECT',
        unit: 'ms',
        ...reading,
        bound: 3,
      },
    ];
  } finally {
    await page.context().close();
    await server.stop();
  }
}
