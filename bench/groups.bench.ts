// Benchmarks groups: how long one takes to open, to scroll through and to write in, the larger it is.
import { districts, gatherings } from '@/server/churches/northgate/words';
import { inTurn } from './support/figure';
import { flungListBound, flyDown, typeInto } from './support/inApp';
import { press } from './support/join';
import { findGroup, joinNorthgate, largeGroup, scrollTo, smallGroup } from './support/northgateGroups';
import { timeFromPress } from './support/pressTime';
import type { Bench } from './support/rig';

/**
 * Compares a large group with a small one or with a plain equivalent in three ways: opening it,
 * flinging through its members, and typing a comment. One page does the opening and flinging and
 * then goes on to a message with a long discussion, whose earlier comments are all loaded before
 * typing. A second page holds a message without comments, as the baseline for the typing.
 */
type Rows = typeof import('./pages/swipeableRows');

/**
 * Matches both "View Members" and "View/Edit Members". While there is no root element, the tested
 * text is "undefined", which doesn't match.
 */
const peopleAreShown = `/View(\\/Edit)? Members/.test(document.getElementById('root')?.textContent)`;

/** In points. */
const memberHeight = 72;
const memberCount = 1200;

export const groups: Bench = async rig => {
  const page = await joinNorthgate(rig);
  // Two joined pages keep both messages open at once, so that typing can switch between them
  // without navigating.
  const other = await joinNorthgate(rig);
  const open = async (name: string) => timeFromPress(await findGroup(page, name), peopleAreShown);
  const opening = await inTurn(
    7,
    () => open(largeGroup),
    () => open(smallGroup),
  );

  // The members to fling through are those of the large group, whichever group was opened last.
  await open(largeGroup);
  await press(page, 'View/Edit Members');
  const members = page.getByText('60 Requests').last();
  // The first time also loads them.
  await flyDown(members, { distance: memberCount * memberHeight, perFrame: 1000 });
  const plain = await rig.open<Rows>('swipeableRows.tsx');
  await plain.run('install', false);
  // Ends 20 members short of the last: 1,180 rows of 72 points are 84,960 points, about 425 frames
  // at 200 a frame.
  const fling = { distance: (memberCount - 20) * memberHeight, perFrame: 200 };
  const flinging = await inTurn(
    3,
    () => flyDown(members, fling),
    () => flyDown(plain.page.getByTestId('benchList'), fling),
  );
  await plain.close();

  await press(page, 'Back');
  await page.getByRole('button', { name: /^Messages/ }).click();
  await (await scrollTo(page, 'Where do you live, and what do you miss?')).click();
  await page.getByTestId('loadPrevious').waitFor();
  await page.evaluate(async () => {
    // Looks the button up again after each click and pause, because loading may replace it. The
    // loop ends once there is no button left, which means that no earlier comments remain to be
    // loaded.
    let button = document.querySelector<HTMLElement>('[data-testid="loadPrevious"]');
    while (button) {
      button.click();
      await new Promise(resolve => setTimeout(resolve, 200));
      button = document.querySelector('[data-testid="loadPrevious"]');
    }
  });
  await (await findGroup(other, largeGroup)).click();
  await other.getByRole('button', { name: /^Messages/ }).click();
  await (await scrollTo(other, `${gatherings[0]} in ${districts[0]}`)).click();
  const typing = await inTurn(
    5,
    () => typeInto(page.getByPlaceholder('Comment...')),
    () => typeInto(other.getByPlaceholder('Comment...')),
  );

  return [
    {
      name: 'press on a group of 1,200 until its people are shown, against a group of 12',
      unit: 'ms',
      ...opening,
      bound: 1.5,
    },
    {
      name: 'the slowest frames while 1,200 members fly past, against 1,200 plain rows',
      unit: 'ms',
      ...flinging,
      bound: flungListBound,
    },
    {
      name: 'from a keystroke until its paint under 300 comments, against a message without any',
      unit: 'ms',
      ...typing,
      bound: 1.5,
    },
  ];
};
