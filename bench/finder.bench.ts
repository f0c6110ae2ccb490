// Benchmarks the slide-in of the finder's card against a plain view.
import type { Bench } from './support/rig';

type Page = typeof import('./pages/finder');

export const finder: Bench = async ({ open }) => {
  const page = await open<Page>('finder.tsx');
  return [
    {
      name: 'the slowest frames while the finder slides in, against a plain view',
      unit: 'ms',
      ...(await page.compare(7, 'keyword', 'plain')),
      bound: 1.5,
    },
  ];
};
