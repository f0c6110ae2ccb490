// Benchmarks choosing who came to an event, among 1,200 people in Northgate against 14 in Lighthouse.
import type { Page } from 'playwright-core';
import { inTurn } from './support/figure';
import { joinChurch, press, signInAsHannah } from './support/join';
import { timeFromPress } from './support/pressTime';
import type { Bench } from './support/rig';

interface Church {
  keyword: string;
  campus?: string;
  /** A module screen that asks for the sign-in, and how to get there. */
  serving: { tab: string; row: string };
  /**
   * Without a `row`, the tab itself shows the groups.
   */
  groups: { tab: string; row?: string };
  group: string;
  /**
   * Has to equal the number in the "Select All" label, which `openPeople` waits for.
   */
  people: number;
}

const northgate: Church = {
  keyword: 'northgate',
  serving: { tab: 'More', row: 'My rota' },
  groups: { tab: 'Groups' },
  group: 'Northgate Newcomers',
  people: 1200,
};
const lighthouse: Church = {
  keyword: 'lighthouse',
  campus: 'Harbour',
  serving: { tab: 'Join in', row: 'My turns on the rota' },
  groups: { tab: 'Join in', row: 'Find and join a group' },
  group: 'Breakwater Table',
  people: 14,
};

/**
 * The name has to be in the list, since the loop ends only once its row is visible.
 */
async function scrollTo(page: Page, name: string) {
  const row = page.getByRole('button', { name }).last();
  // The wheel scrolls whatever is under the pointer, so the pointer first has to rest on the list.
  await page
    .getByRole('button', { name: /Member|Leader/ })
    .first()
    .hover();
  while (!(await row.isVisible())) {
    await page.mouse.wheel(0, 400);
    await page.waitForTimeout(100);
  }
  return row;
}

/** The first element of the role that isn't as it was. */
const isChecked = (role: string, checked: boolean) =>
  `document.querySelector('[role="${role}"]')?.getAttribute('aria-checked') === '${checked}'`;

/** Turns the first control of the role, and gives the time until it has turned. */
async function turn(page: Page, role: 'checkbox' | 'switch'): Promise<number> {
  // Presses in quick succession are ignored.
  await page.waitForTimeout(300);
  // The state to wait for is settled before the press: a control that is off now has to report
  // 'true', and one that is on 'false'.
  const control = page.getByRole(role).first();
  return timeFromPress(control, isChecked(role, !(await control.isChecked())));
}

export const attendance: Bench = async ({ server, newPage }) => {
  // Leads a new page to the list of people in edit mode. The sign-in comes first, through a screen
  // that asks for it, and the way to the group starts after that.
  async function openPeople({ keyword, campus, serving, groups, group, people }: Church) {
    const page = await newPage();
    await joinChurch(page, `${server.url}/app`, { keyword, campus });
    await page.getByRole('tab', { name: serving.tab }).click();
    await press(page, serving.row);
    await page.getByRole('button', { name: /^sign in to access/i }).click();
    await signInAsHannah(page, server);
    await press(page, 'Back');
    await page.getByRole('tab', { name: groups.tab }).click();
    if (groups.row) await press(page, groups.row);
    await (await scrollTo(page, group)).click();
    await page
      .getByRole('button', { name: /Attendance/ })
      .last()
      .click();
    // Matches labels with a weekday and a time, such as 'Sunday, 10:30'.
    const dates = page.getByRole('button', { name: /day, \d+:\d\d/ });
    const hasMet = page.getByRole('radio', { name: 'Did meet', checked: true });
    const hasNotMet = page.getByRole('radio', { name: 'Did not meet', checked: true });
    // The latest three of one group have no report yet.
    for (let index = 3; ; index++) {
      await dates.nth(index).click();
      // `isVisible` answers at once without waiting, so one of the two radios has to be there
      // before the next line asks.
      await hasMet.or(hasNotMet).waitFor();
      if (await hasMet.isVisible()) break;
      await press(page, 'Close');
      // Otherwise the old radio could still be there on the next round and pass for the answer of
      // the next date.
      await hasNotMet.waitFor({ state: 'detached' });
    }
    await press(page, 'Edit Attendance');
    // Makes sure that the full number of people has arrived before anything is timed.
    await page.getByText(`Select All (${people})`).waitFor();
    return page;
  }
  // Both pages are prepared before the first measurement and stay open, so the figures contain
  // neither loading nor sign-in.
  const many = await openPeople(northgate);
  const few = await openPeople(lighthouse);

  // Successive runs flip the same checkbox back and forth, so the selection varies by one person
  // at most.
  const tick = (page: Page) => () => turn(page, 'checkbox');
  // Only the first turn counts. The second puts the switch back, so that the next run starts from
  // the same state.
  const selectAll = (page: Page) => async () => {
    const time = await turn(page, 'switch');
    await turn(page, 'switch');
    return time;
  };
  return [
    {
      name: 'tick to paint among 1,200 people with 1,000 selected, against 14',
      unit: 'ms',
      ...(await inTurn(15, tick(many), tick(few))),
      bound: 1.5,
    },
    {
      name: 'press on "Select All" until 1,200 people are selected, against 14',
      unit: 'ms',
      ...(await inTurn(11, selectAll(many), selectAll(few))),
      bound: 2,
    },
  ];
};
