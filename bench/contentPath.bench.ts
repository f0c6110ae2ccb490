// Benchmarks finding the path to an open entry when the tabs are rebuilt.
import { inTurn } from './support/figure';
import type { Bench } from './support/rig';

type Page = typeof import('./pages/contentPath');

export const contentPath: Bench = async ({ open }) => {
  async function wayIn(church: string) {
    const page = await open<Page>('contentPath.ts');
    await page.run('prepare', church);
    return () => page.run('findWay');
  }
  return [
    {
      name: 'the way to an entry of a list of 8,000, against one of an archive of 260',
      unit: 'ms',
      ...(await inTurn(9, await wayIn('northgate'), await wayIn('lighthouse'))),
      bound: 2,
    },
  ];
};
