// Benchmarks fast scrolling over rows that can be swiped, in the church-management module's list.
import { inTurn } from './support/figure';
import { flungListBound } from './support/inApp';
import type { Bench } from './support/rig';

type Page = typeof import('./pages/swipeableRows');

/** The end of 1,200 rows, which are 72 points high. */
const end = 1200 * 72;

export const swipeableRows: Bench = async ({ open }) => {
  const { run } = await open<Page>('swipeableRows.tsx');
  await run('install');
  const flying = await inTurn(
    1,
    () => run('flyOverRows', end),
    () => run('flyOverNothing', end),
  );
  return [
    {
      name: 'the slowest frames while 1,200 swipeable rows fly past, against an empty page',
      unit: 'ms',
      ...flying,
      bound: flungListBound,
    },
  ];
};
