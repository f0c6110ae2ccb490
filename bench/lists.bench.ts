// Benchmarks long lists: opening, fast scrolling, and navigating back.
import { inTurn } from './support/figure';
import { contentWithLists } from './support/longList';
import type { Bench } from './support/rig';

/**
 * Shows whether a list's length affects opening it, flying over its rows, returning to a row and
 * reading a page of it. All parts share one page, so the steps between the comparisons bring it
 * back to a known list.
 */
type Page = typeof import('./pages/lists');

const manyRows = 5000;

export const lists: Bench = async ({ open }) => {
  const { run } = await open<Page>('lists.tsx', contentWithLists(20));
  await run('install');
  // Opens a list once untimed, so that the first opening's extra work stays out of the figures.
  await run('open', 'short');
  const opening = await inTurn(
    15,
    () => run('open', 'long'),
    () => run('open', 'short'),
  );
  // The count of elements needs the long list at its top, and the timed openings may have ended on
  // the short one.
  await run('open', 'long');
  const elementsAtFirst = await run('countElements');
  const flying = await inTurn(
    1,
    () => run('flyOverRows', manyRows),
    () => run('flyOverNothing', manyRows),
  );
  // Must follow the flight over 5,000 rows: a list that kept the rows it had passed would now hold
  // many more elements than at first.
  const elementsThen = await run('countElements');
  const comingBack = await inTurn(
    15,
    () => run('comeBackTo', manyRows),
    () => run('comeBackTo', 10),
  );
  const reading = await inTurn(
    25,
    () => run('readPage', 'long'),
    () => run('readBare', 'long'),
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
};
