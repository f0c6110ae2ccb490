// Benchmarks state persistence: saving a small change in a large state, and restoring it at the next launch.
import type { Bench } from './support/rig';

type Page = typeof import('./pages/savedState');

export const savedState: Bench = async ({ open }) => {
  const page = await open<Page>('savedState.ts');
  await page.run('prepare');
  return [
    {
      name: 'saving a small slice beside 1 MB, against all anew',
      unit: 'ms',
      ...(await page.compare(15, 'saveSmall', 'saveAll')),
      bound: 0.2,
    },
    {
      name: 'restoring 1 MB, against reading and parsing its text',
      unit: 'ms',
      ...(await page.compare(15, 'restore', 'parse')),
      bound: 3,
    },
  ];
};
