// Benchmarks check-in for a family of twelve in Northgate, against one of five in Lighthouse.
import type { Page } from 'playwright-core';
import { inTurn } from './support/figure';
import { joinChurch, press, signInAsHannah } from './support/join';
import { timeFromPress } from './support/pressTime';
import { waitForRest } from './support/rest';
import type { Bench } from './support/rig';
import { atFullSpeed } from './support/throttle';

interface Church {
  keyword: string;
  campus?: string;
  /** Where check-in is. */
  tab: string;
  container: string;
  /** Another screen of the module. */
  other: string;
  /** How many people Hannah can check in. */
  people: number;
}

const northgate: Church = {
  keyword: 'northgate',
  tab: 'More',
  container: 'Check-in',
  other: 'My rota',
  people: 12,
};
const lighthouse: Church = {
  keyword: 'lighthouse',
  campus: 'Harbour',
  tab: 'Join in',
  container: 'Check in the children',
  other: 'My turns on the rota',
  people: 5,
};

/** Until their choices are loaded, the rows are disabled. */
const canBePressed = (people: number) =>
  `document.querySelectorAll('[data-testid="familyMember"]:not([disabled])').length === ${people}`;

export const checkin: Bench = async ({ server, newPage }) => {
  async function signIn({ keyword, campus, tab, container, people }: Church) {
    const page = await newPage();
    await joinChurch(page, `${server.url}/app`, { keyword, campus });
    await page.getByRole('tab', { name: tab }).click();
    await press(page, container);
    await page.getByRole('button', { name: /^sign in to access/i }).click();
    await signInAsHannah(page, server);
    await page.waitForFunction(canBePressed(people));
    // It would cover the family, and comes once.
    await press(page, 'Skip');
    return page;
  }

  /** After a start of the app, so that the family isn't loaded yet. */
  const open =
    (page: Page, { tab, container, other, people }: Church) =>
    async () => {
      await atFullSpeed(page, async () => {
        await page.reload();
        await page.getByRole('tab', { name: tab }).click();
        // The module loads its code and signs in.
        await press(page, other);
        await page.waitForFunction(`document.querySelector('[data-testid^="servingAssignment-"]')`);
        await press(page, 'Back');
        await waitForRest(page);
      });
      return timeFromPress(page.getByRole('button', { name: container, exact: true }), canBePressed(people));
    };

  const opening = await inTurn(
    7,
    open(await signIn(northgate), northgate),
    open(await signIn(lighthouse), lighthouse),
  );
  return [
    {
      name: 'press on check-in until twelve people can be pressed, against five',
      unit: 'ms',
      ...opening,
      bound: 2,
    },
  ];
};
