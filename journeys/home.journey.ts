// End-to-end test of the home screen: scrolling through its cards, opening a category, and pulling to refresh.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator } from 'playwright-core';
import { eventually } from './support/expect';
import type { Opened } from './support/open';
import { openLighthouse } from './support/savedPhone';

const listIn = ({ app }: Opened) => app.getByTestId('homeCards');

/** Scrolls down until the element is rendered, and then puts it in the middle. */
const scrollTo = (list: Locator, element: Locator) =>
  eventually(async () => {
    const isFound = await element.evaluateAll(([found]) => {
      found?.scrollIntoView({ block: 'center' });
      return found !== undefined;
    });
    if (!isFound) await list.evaluate(view => view.scrollBy(0, 300));
    return isFound;
  }, true);

/** Drags the list down by its first card, and keeps the mouse button down. */
async function pull(opened: Opened) {
  const { x, y, width } = (await listIn(opened).boundingBox())!;
  const { mouse } = opened.page;
  await mouse.move(x + width / 4, y + 120);
  await mouse.down();
  await mouse.move(x + width / 4, y + 280, { steps: 4 });
}

test('cards scroll to their end, an impact card enters once, and a category opens its list', async t => {
  const opened = await openLighthouse(t);
  const { app, phone } = opened;
  const list = listIn(opened);
  const impactCard = list.getByTestId('impactCard').filter({ hasText: 'Two burners for 85 plates' });
  const readVeil = () =>
    impactCard.getByTestId('impactVeil').evaluate(veil => getComputedStyle(veil).opacity);
  async function returnToTop() {
    await app.getByRole('tab', { name: 'Home' }).click();
    await eventually(() => list.evaluate(view => view.scrollTop), 0);
  }

  const talk = list.locator('[data-cell-index]').filter({ hasText: 'The brother who stayed in the yard' });
  await scrollTo(list, list.getByText('Notes for next Sunday', { exact: true }));
  // The impact card is the next one, and only partly visible.
  assert.equal(await readVeil(), '0.8');
  await scrollTo(list, impactCard);
  await eventually(readVeil, '0.4');
  await scrollTo(list, list.getByText('Fog on the wharf'));
  await list.getByText("Awesome! You're all caught up.").scrollIntoViewIfNeeded();
  await returnToTop();
  await scrollTo(list, impactCard);
  assert.equal(await readVeil(), '0.4');

  await returnToTop();
  const category = talk.getByRole('button', { name: 'TALKS' });
  await scrollTo(list, category);
  await category.dblclick();
  await app.getByTestId('listView').getByText('The brother who stayed in the yard').waitFor();
  await phone('back');
  await category.waitFor();
});

test('a pull shows the last update, fails offline, and brings new content; so does the keyboard', async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone, server } = opened;
  const firstCard = app.getByRole('button', { name: 'Find me a table' });
  const banner = app.getByRole('button', { name: 'No Internet Connection' });
  await firstCard.waitFor();

  await phone('network', false);
  await pull(opened);
  await app.getByText(/^Last update: .*\d:\d\d:\d\d [AP]M$/).waitFor();
  await Promise.all([banner.waitFor(), page.mouse.up()]);
  await banner.waitFor({ state: 'detached' });

  await Promise.all([banner.waitFor(), app.getByRole('button', { name: 'Refresh' }).press('Enter')]);

  await phone('network', true);
  await banner.waitFor({ state: 'detached' });
  server.world.switches.published = { lighthouse: '2' };
  await pull(opened);
  await page.mouse.up();
  await app.getByRole('tab', { name: 'Summer' }).waitFor();
  await app.getByRole('progressbar', { name: 'Refreshing' }).waitFor({ state: 'detached' });
  // Releasing the mouse over the card has not opened it.
  await firstCard.waitFor();
});
