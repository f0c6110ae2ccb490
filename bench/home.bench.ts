// Benchmarks scrolling through the home screen's cards.
import type { Bench } from './support/rig';

/**
 * Compares scrolling Home with scrolling an empty page in five rounds, after installing Northgate,
 * because the empty page takes its height from Home's list.
 */
type Page = typeof import('./pages/home');

export const home: Bench = async ({ open }) => {
  const { run, compare } = await open<Page>('home.tsx');
  await run('install', 'northgate');
  return [
    {
      name: 'the slowest frames while Home scrolls to its end, against an empty page',
      unit: 'ms',
      ...(await compare(5, 'scrollHome', 'scrollEmptyPage')),
      bound: 1.5,
    },
  ];
};
