// End-to-end test of deep links, opened from any screen and at launch.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openChurchList } from './support/church';
import { letAnswersGo } from './support/held';
import type { Opened } from './support/open';
import { pressPassing } from './support/press';
import { openLighthouse } from './support/savedPhone';

/** What the panel's links lead to: the tab, and the titles on the way back. */
const targets = [
  { label: 'A list in a tab', tab: 'Talks', titles: ['Room at the Table', 'Talks'] },
  { label: 'A page under More', tab: 'More', titles: ['From the hill', 'Five in the morning'] },
  {
    label: 'An entry of a feed',
    tab: 'More',
    titles: ['The bottle on the shelf', 'Five minutes before sleep'],
  },
];

const press = ({ page }: Opened, label: string) => page.getByRole('button', { name: label }).click();

async function isOpen({ app, phone }: Opened, { tab, titles }: { tab: string; titles: string[] }) {
  await app.getByRole('tab', { name: tab, selected: true }).waitFor();
  for (const [index, title] of titles.entries()) {
    if (index > 0) await phone('back');
    await app.getByRole('heading', { name: title, exact: true }).filter({ visible: true }).first().waitFor();
  }
}

async function openFinder({ app }: Opened) {
  await app.getByRole('tab', { name: 'Home' }).click();
  await openChurchList(app);
  await app.getByRole('button', { name: 'Add a church' }).click();
  await app.getByText('Connect to your church').waitFor();
}

test('links open content in its tab, over whatever is open, and as the start of the app', async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone } = opened;
  await press(opened, 'Links into Lighthouse Church');
  for (const target of targets) {
    await press(opened, target.label);
    await isOpen(opened, target);

    await openFinder(opened);
    await press(opened, target.label);
    await isOpen(opened, target);
    assert.equal(await app.getByText('Connect to your church').count(), 0);

    await phone('exit');
    await page.getByText('The app has closed.').waitFor();
    await press(opened, target.label);
    await isOpen(opened, target);
  }
});

test('a link to what is nowhere says so; one to what is new waits for the new content', async t => {
  const opened = await openLighthouse(t);
  const { app, page, server } = opened;
  await press(opened, 'Links into Lighthouse Church');
  await press(opened, 'What is nowhere');
  await pressPassing(app.getByRole('button', { name: 'Sorry, that content is not currently available.' }));
  await app.getByRole('tab', { name: 'Home', selected: true }).waitFor();

  server.world.switches.published = { lighthouse: '2' };
  server.world.switches.calls = [{ path: '/content', hold: true }];
  await press(opened, 'A page that only version 2 has');
  await app.getByRole('progressbar', { name: 'Opening the link' }).waitFor();
  await letAnswersGo(opened);
  // The gray page waits five seconds. On a machine that needs longer, the link goes on at the user's press.
  // The bar may also leave by itself, and `click()` would wait for it to come back.
  await page.addLocatorHandler(app.getByRole('button', { name: 'ViewNewMessage' }), bar =>
    bar.evaluateAll((buttons: HTMLElement[]) => buttons[0]?.click()),
  );
  await isOpen(opened, { tab: 'Summer', titles: ['Open doors', 'Summer'] });
});
