// Opens Hannah Marsh's groups in Northgate, for the benchmarks of what is in them.
import type { Locator, Page } from 'playwright-core';
import { northgate } from '@/server/churches/northgate/congregation';
import { joinChurch, press, signInAsHannah } from './join';
import { waitForRest } from './rest';
import type { Rig } from './rig';
import { atFullSpeed } from './throttle';

/** It has 1,200 members, 300 messages and five events a day. */
export const largeGroup = 'Northgate Newcomers';

/** It has 12 members and meets once a week. */
export const smallGroup = northgate().groups.find(
  ({ size, members }) => size === 12 && members?.includes('Hannah Marsh'),
)!.name;

export async function joinNorthgate({ server, newPage }: Rig): Promise<Page> {
  const page = await newPage();
  await atFullSpeed(page, async () => {
    await joinChurch(page, `${server.url}/app`);
    await page.getByRole('tab', { name: 'More' }).click();
    await press(page, 'My rota');
    await page.getByRole('button', { name: /^sign in to access/i }).click();
    await signInAsHannah(page, server);
    // If the app started again before it has saved the sign-in, nobody would be signed in, and the list of groups empty.
    await page.locator('[data-testid^="servingAssignment-"]').first().waitFor();
    await waitForRest(page);
  });
  return page;
}

/** Scrolls down until a list has rendered the row. */
export async function scrollTo(page: Page, name: string): Promise<Locator> {
  const findOrGoOn = () =>
    page.getByRole('button').evaluateAll((rows, text) => {
      const row = rows.find(({ textContent }) => textContent.includes(text));
      rows.sort((one, other) => one.getBoundingClientRect().top - other.getBoundingClientRect().top);
      // Never past the last row that is rendered, so that a slow list skips none.
      if (row) row.scrollIntoView({ block: 'center' });
      else rows.at(-1)?.scrollIntoView({ block: 'start' });
      return row !== undefined;
    }, name);
  for (const giveUpAt = Date.now() + 60_000; !(await findOrGoOn()); await page.waitForTimeout(100)) {
    if (Date.now() > giveUpAt) throw new Error(`The list has no "${name}"`);
  }
  return page.getByRole('button', { name }).first();
}

/** After a start of the app, so that nothing is loaded yet but the code. Gives the group's row. */
export async function findGroup(page: Page, name: string): Promise<Locator> {
  const row = await atFullSpeed(page, async () => {
    await page.reload();
    await page.getByRole('tab', { name: 'Groups' }).click();
    return scrollTo(page, name);
  });
  await waitForRest(page);
  return row;
}
