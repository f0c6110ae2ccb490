// Benchmarks content reads through the app's storage layers.
import { inTurn } from './support/figure';
import { contentWithLists } from './support/longList';
import type { Bench } from './support/rig';

type Page = typeof import('./pages/database');

export const database: Bench = async ({ open }) => {
  const content = contentWithLists(100);

  /** A browser in which the content has arrived, and no database was opened yet. */
  async function newPhone() {
    const page = await open<Page>('database.ts', content);
    await page.run('install');
    return page;
  }
  const onNewPhone = (name: 'openAndReadTabs' | 'openBare') => async () => {
    const page = await newPhone();
    const time = await page.run(name);
    await page.close();
    return time;
  };

  const opening = await inTurn(9, onNewPhone('openAndReadTabs'), onNewPhone('openBare'));
  const page = await newPhone();
  await page.run('findMiddle');
  return [
    {
      name: 'opening the content and reading the tabs, against its file in the bare engine and one query',
      unit: 'ms',
      ...opening,
      bound: 1.3,
    },
    {
      name: 'reading a row 100 times with executeSQL, against run',
      unit: 'ms',
      ...(await page.compare(25, 'executeSQL', 'runBare')),
      bound: 1.2,
    },
    {
      name: '100 rows from the middle of a list of 8,000, against all of a list of 100',
      unit: 'ms',
      ...(await page.compare(25, 'readFromMiddle', 'readShortList')),
      bound: 2,
    },
  ];
};
