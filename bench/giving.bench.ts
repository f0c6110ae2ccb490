// Benchmarks bookmarks and giving in the whole app: their cost at the start, My List, and a long list of gifts.
import type { Page } from 'playwright-core';
import { church as northgate } from '@/server/churches/northgate/church';
import { inTurn } from './support/figure';
import { flungListBound, flyDown } from './support/inApp';
import { joinChurch, press, signInAsHannah } from './support/join';
import { timeFromPress, timeOf } from './support/pressTime';
import type { Bench } from './support/rig';

const firstCard = `document.getElementById('root')?.textContent.includes(${JSON.stringify(northgate.home![0]!.of)})`;

/** From the press on MY LIST until cards with their titles are shown. */
async function openMyList(page: Page): Promise<number> {
  const tab = (name: string) => page.getByRole('tab', { name, exact: true }).last();
  await tab('MY GIVING').click();
  return timeFromPress(
    tab('MY LIST'),
    `document.querySelector('[data-testid="profileView"] [aria-label="Remove bookmark"]')`,
  );
}

const emptyList =
  '<div id="empty" style="height: 100vh; overflow: auto"><div style="height: 30000px"></div></div>';

export const giving: Bench = async ({ server, newPage }) => {
  const url = `${server.url}/app`;
  async function join(church = {}) {
    const page = await newPage();
    await joinChurch(page, url, church);
    return page;
  }
  async function joinAsHannah(church = {}) {
    const page = await join(church);
    await press(page, 'Profile');
    await page.getByText('Sign in to edit your profile').click();
    await signInAsHannah(page, server);
    const welcome = page.getByRole('dialog', { name: /^Welcome/ });
    await welcome.getByRole('button', { name: 'OK' }).click();
    return page;
  }
  const start = (page: Page) => async () => {
    await page.reload({ waitUntil: 'commit' });
    return timeOf(page, firstCard);
  };

  const member = await joinAsHannah();
  const starting = await inTurn(7, start(member), start(await join()));

  const memberOfLighthouse = await joinAsHannah({ keyword: 'lighthouse', campus: 'Harbour' });
  await press(member, 'Profile');
  for (const page of [member, memberOfLighthouse]) await openMyList(page);
  const opening = await inTurn(
    7,
    () => openMyList(member),
    () => openMyList(memberOfLighthouse),
  );

  await member.getByRole('tab', { name: 'MY GIVING' }).last().click();
  const emptyPage = await newPage();
  await emptyPage.setContent(emptyList);
  const flying = await inTurn(
    3,
    async () => {
      await press(member, 'View All');
      const gift = member.getByRole('button', { name: /\$\d/ }).last();
      await gift.waitFor();
      const time = await flyDown(gift, { distance: 20_000 });
      await press(member, 'Back');
      return time;
    },
    async () => {
      await emptyPage.locator('#empty').evaluate(element => element.scrollTo(0, 0));
      return flyDown(emptyPage.locator('#empty'), { distance: 20_000 });
    },
  );

  return [
    {
      name: 'start to the first card of a member with 300 bookmarks, against signed out',
      unit: 'ms',
      ...starting,
      bound: 1.1,
    },
    {
      name: 'press on MY LIST until its cards are shown, with 300 bookmarks against 6',
      unit: 'ms',
      ...opening,
      bound: 2,
    },
    {
      name: 'the slowest frames while 1,000 gifts scroll and load, against an empty page',
      unit: 'ms',
      ...flying,
      bound: flungListBound,
    },
  ];
};
