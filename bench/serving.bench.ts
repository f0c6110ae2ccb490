// Benchmarks the rota in Northgate, where people serve often and beside many others, against Lighthouse.
import type { Page } from 'playwright-core';
import { inTurn, median } from './support/figure';
import { joinChurch, press, signInAsHannah } from './support/join';
import { timeFromPress } from './support/pressTime';
import { waitForRest } from './support/rest';
import type { Bench } from './support/rig';

interface Church {
  keyword: string;
  campus?: string;
  /** Where the rota is. */
  tab: string;
  container: string;
  /** On a Sunday, in which Hannah serves. */
  position: RegExp;
}

const northgate: Church = {
  keyword: 'northgate',
  tab: 'More',
  container: 'My rota',
  position: /Door, first floor/,
};
const lighthouse: Church = {
  keyword: 'lighthouse',
  campus: 'Harbour',
  tab: 'Join in',
  container: 'My turns on the rota',
  position: /Coffee/,
};

const hasElement = (testId: string) => `document.querySelector('[data-testid^="${testId}"]')`;

/** The mean time from the press on one of the first recipients until its paint. */
const tickRecipients = (page: Page) =>
  page
    .getByRole('checkbox')
    .first()
    .evaluate(async () => {
      const boxes = [...document.querySelectorAll<HTMLElement>('[role="checkbox"]')].slice(0, 10);
      let time = 0;
      for (const box of boxes) {
        const before = box.ariaChecked;
        // At rest, and at the start of a frame.
        await new Promise(resolve => setTimeout(resolve, 100));
        await new Promise(requestAnimationFrame);
        const begun = performance.now();
        box.click();
        await new Promise(requestAnimationFrame);
        // A task that is queued during a frame runs after that frame's paint.
        await new Promise(resolve => setTimeout(resolve));
        time += performance.now() - begun;
        if (box.ariaChecked === before) throw new Error(`The press left "${box.textContent}" as it was`);
      }
      return time / boxes.length;
    });

export const serving: Bench = async ({ server, newPage }) => {
  async function signIn({ keyword, campus, tab, container }: Church) {
    const page = await newPage();
    await joinChurch(page, `${server.url}/app`, { keyword, campus });
    await page.getByRole('tab', { name: tab }).click();
    await press(page, container);
    await page.getByRole('button', { name: /^sign in to access/i }).click();
    await signInAsHannah(page, server);
    await page.waitForFunction(hasElement('servingAssignment-'));
    return page;
  }

  /** After a start of the app, so that nothing is loaded yet but the code. */
  async function open(page: Page, { tab, container, position }: Church) {
    await page.reload();
    await page.getByRole('tab', { name: tab }).click();
    const row = page.getByRole('button', { name: container, exact: true });
    await row.waitFor();
    await waitForRest(page);
    const rows = await timeFromPress(row, hasElement('servingAssignment-'));
    await page.getByRole('button', { name: position }).first().click();
    const link = page.getByRole('button', { name: 'View Schedule' });
    await link.waitFor();
    await waitForRest(page);
    const people = await timeFromPress(link, hasElement('assignment-'));
    return { rows, people };
  }

  const pageOfNorthgate = await signIn(northgate);
  const pageOfLighthouse = await signIn(lighthouse);
  const measured: Awaited<ReturnType<typeof open>>[] = [];
  const against: typeof measured = [];
  for (let round = 0; round < 7; round++) {
    measured.push(await open(pageOfNorthgate, northgate));
    against.push(await open(pageOfLighthouse, lighthouse));
  }
  const medians = (what: 'people' | 'rows') => ({
    measured: median(measured.map(times => times[what])),
    against: median(against.map(times => times[what])),
  });

  await pageOfLighthouse.route(/\/replacements\?/, async route => {
    const response = await route.fetch();
    await route.fulfill({ response, json: (await response.json()).slice(0, 10) });
  });
  for (const page of [pageOfNorthgate, pageOfLighthouse]) {
    await press(page, 'Back');
    await press(page, 'decline');
    await press(page, 'Find A Replacement');
    await page.getByRole('checkbox').first().waitFor();
  }
  const ticking = await inTurn(
    7,
    () => tickRecipients(pageOfNorthgate),
    () => tickRecipients(pageOfLighthouse),
  );

  return [
    {
      name: 'press on the rota until its rows are shown, with 100 turns against a few',
      unit: 'ms',
      ...medians('rows'),
      bound: 1.5,
    },
    {
      name: 'press on a schedule until its first people are shown, with 1,200 people against a few',
      unit: 'ms',
      ...medians('people'),
      bound: 2,
    },
    {
      name: 'from a press on one of 100 recipients until its paint, against one of 10',
      unit: 'ms',
      ...ticking,
      // React looks for readers of the checklist in all rows, though it renders only the ticked one.
      bound: 2,
    },
  ];
};
