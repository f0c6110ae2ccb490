// What it costs to read the church's content through the app's own layers.
import Database from 'better-sqlite3';
import { bundleDatabaseWorker } from '../scripts/bundlePart';
import { publishedFile } from '../server/content/demoChurches';
import { startServer } from '../server/startServer';
import { type Figure, inTurn } from './support/figure';
import { loadInto } from './support/inBrowser';
import type { SlowBrowser } from './support/slowBrowser';

type InPage = typeof import('./database.page');

/** Northgate's content, its longest list by a name of its own, and beside it a list with a hundred of its entries. */
function content(): Buffer {
  const file = new Database(publishedFile('northgate', '1', { now: new Date() })!);
  const longest = file
    .prepare('SELECT parent FROM container_children GROUP BY parent ORDER BY count(*) DESC LIMIT 1')
    .pluck()
    .get();
  file.prepare("UPDATE container_children SET parent = 'long list' WHERE parent = ?").run(longest);
  file.exec(`INSERT INTO container_children (parent, child, type, position)
    SELECT 'short list', child, type, position FROM container_children WHERE parent = 'long list' LIMIT 100`);
  return file.serialize();
}

export async function databaseFigures(browser: SlowBrowser): Promise<Figure[]> {
  const server = await startServer({ port: 0 });
  const file = content();
  const worker = await bundleDatabaseWorker();

  /** A browser in which the content has arrived, and no database was opened yet. */
  async function newPhone() {
    const page = await browser.newPage();
    await page.route('**/worker', route => route.fulfill({ contentType: 'text/javascript', body: worker }));
    await page.route('**/content/bench', route =>
      route.fulfill({ body: file, contentType: 'application/octet-stream' }),
    );
    await page.goto(`${server.url}/demo/switches`);
    await loadInto(page, 'database.page.ts');
    const run = (name: keyof InPage) =>
      page.evaluate(it => (window as unknown as { bench: InPage }).bench[it]() as Promise<number>, name);
    await run('install');
    return { run, close: () => page.context().close() };
  }
  const onNewPhone = (name: keyof InPage) => async () => {
    const phone = await newPhone();
    const time = await phone.run(name);
    await phone.close();
    return time;
  };

  try {
    const opening = await inTurn(9, onNewPhone('openAndReadTabs'), onNewPhone('openBare'));
    const { run, close } = await newPhone();
    await run('findMiddle');
    const measure = (one: keyof InPage, other: keyof InPage) =>
      inTurn(
        25,
        () => run(one),
        () => run(other),
      );
    const figures: Figure[] = [
      {
        name: 'opening the content and reading the tabs, against its file in the bare engine and one query',
        unit: 'ms',
        ...opening,
        bound: 1.3,
      },
      {
        name: 'reading a row 100 times with executeSQL, against run',
        unit: 'ms',
        ...(await measure('executeSQL', 'runBare')),
        bound: 1.2,
      },
      {
        name: '100 rows from the middle of a list of 8,000, against all of a list of 100',
        unit: 'ms',
        ...(await measure('readFromMiddle', 'readShortList')),
        bound: 2,
      },
    ];
    await close();
    return figures;
  } finally {
    await server.stop();
  }
}
