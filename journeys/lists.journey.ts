// End-to-end test of a church's tabs and lists, also across a content update.
import assert from 'node:assert/strict';
import { type TestContext, test } from 'node:test';
import { setTimeout as pause } from 'node:timers/promises';
import type { Locator } from 'playwright-core';
import { eventually, expectText, readSettled } from './support/expect';
import type { Opened } from './support/open';
import { openLighthouse } from './support/savedPhone';

/** The app's screens as somebody sees them: those that others cover don't count. */
function screensOf({ app, page, phone }: Opened) {
  const list = app.locator('[data-testid=listView]:not([aria-hidden=true] *)');
  const button = (name: string | RegExp) => app.getByRole('button', { name });
  const title = (name: string) => app.getByRole('heading', { name, exact: true });
  const tab = (name: string) => app.getByRole('tab', { name });
  return {
    list,
    button,
    title,
    tab,
    tabs: () => app.getByRole('tab').allInnerTexts(),

    /** Presses one row after the other, each on the screen that the one before has opened. */
    async open(...names: string[]) {
      for (const name of names) {
        const row = list.getByRole('button').filter({ has: app.getByText(name, { exact: true }) });
        await scrollUntil(list, row);
        await row.click();
        await title(name).waitFor();
      }
    },

    /** The first lines of the rendered rows, from the top down. */
    rows: () =>
      list
        .getByRole('button')
        .evaluateAll(rows =>
          rows
            .sort((one, other) => one.getBoundingClientRect().top - other.getBoundingClientRect().top)
            .map(row => row.querySelector('[dir]')?.textContent),
        ),

    async goBackTo(name: string) {
      await phone('back');
      await title(name).waitFor();
    },

    async comeBack() {
      await phone('background');
      await phone('foreground');
    },

    async reload() {
      await page.reload();
      await tab('Home').waitFor();
    },
  };
}

/** Never past the lowest rendered row, so that a slow list skips none; and until the row stays where it is. */
function scrollUntil(list: Locator, row: Locator) {
  let timesFound = 0;
  return eventually(async () => {
    // Before the look for the row: one that is rendered right after that look must not be scrolled past.
    const lowest = await list.last().evaluateHandle(view => {
      const button = [...view.querySelectorAll('[role="button"]')]
        .sort((one, other) => one.getBoundingClientRect().top - other.getBoundingClientRect().top)
        .at(-1);
      return { button, text: button?.textContent };
    });
    const isFound = await row.evaluateAll(([found]) => {
      found?.scrollIntoView({ block: 'center' });
      return found !== undefined;
    });
    if (!isFound) {
      await lowest.evaluate(({ button, text }) => {
        // The list may have reused the button for a row that is farther down.
        if (button?.textContent === text) button?.scrollIntoView({ block: 'start' });
      });
    }
    timesFound = isFound ? timesFound + 1 : 0;
    return timesFound === 3;
  }, true);
}

const topOf = (row: Locator) => row.evaluate(view => Math.round(view.getBoundingClientRect().top));

async function openTabs(t: TestContext) {
  const opened = await openLighthouse(t);
  const errors: Error[] = [];
  opened.page.on('pageerror', error => errors.push(error));
  t.after(() => assert.deepEqual(errors, []));
  return { ...opened, ...screensOf(opened) };
}

/** Far down in "All talks", with the row that is there. */
async function goToTalk230({ tab, open, list }: ReturnType<typeof screensOf>) {
  await tab('Talks').click();
  await open('All talks');
  const talk = list.getByTestId('list229');
  await scrollUntil(list, talk);
  const [name = ''] = (await talk.innerText()).split('\n');
  return { talk, name, top: await readSettled(() => topOf(talk)) };
}

test('tabs, More, and what leads out of the app', async t => {
  const { page, tab, tabs, title, button, open, rows, goBackTo, reload } = await openTabs(t);
  await reload();
  assert.deepEqual(await tabs(), ['Home', 'Talks', 'Events', 'Join in', 'More']);

  await tab('More').click();
  await eventually(rows, ['Our church', 'Give', 'The Dory']);
  const outside = page.getByRole('region', { name: 'Opened outside' });
  await button('Give').click();
  await expectText(outside, 'https://giving.example/g/lighthouse?appId=');
  await title('More').waitFor();

  await open('Our church', 'In and around Port Merrin');
  for (const [entry, address] of [
    ['Ferry times', 'https://ferry.portmerrin.example/times'],
    ['Tide table', 'https://harbour.portmerrin.example/tides'],
  ] as const) {
    // Presses that follow each other too fast count as one.
    await eventually(async () => {
      await button(entry).click();
      return (await outside.innerText()).includes(address);
    }, true);
    await title('In and around Port Merrin').waitFor();
  }

  await button('Back').click();
  await title('Our church').waitFor();
  await goBackTo('More');
});

test('the archive keeps its place under a talk, another tab and a search', async t => {
  const lighthouse = await openTabs(t);
  const { app, tab, title, button, open, rows, goBackTo } = lighthouse;
  const { talk, name, top } = await goToTalk230(lighthouse);
  const expectSamePosition = () => eventually(() => topOf(talk), top);

  await open(name);
  await goBackTo('All talks');
  await expectSamePosition();

  await tab('Join in').click();
  await title('Join in').waitFor();
  await tab('Talks').click();
  await expectSamePosition();

  await button('Search').click();
  await app.getByPlaceholder('Search').fill('five yoke');
  await eventually(rows, ['Five yoke of oxen']);
  await open('Five yoke of oxen');
  await goBackTo('All talks');
  await button('Cancel').click();
  await expectSamePosition();
});

test('the keyboard reaches every row, enters the screen that a row opens, and returns to that row', async t => {
  const { app, page, list, tab, title, open } = await openTabs(t);
  await tab('Talks').click();
  await open('All talks');
  const focused = () =>
    app.locator('body').evaluate(() => document.activeElement?.getAttribute('data-testid'));
  async function press(key: string, row: number) {
    const before = await focused();
    // A press that comes before the next row is rendered leaves the focus where it is.
    await eventually(async () => {
      await page.keyboard.press(key);
      return (await focused()) !== before;
    }, true);
    assert.equal(await focused(), `list${row}`);
  }

  await list.getByTestId('list0').focus();
  for (let row = 1; row <= 120; row++) await press('Tab', row);
  for (let row = 119; row >= 80; row--) await press('Shift+Tab', row);

  const [name = ''] = (await list.getByTestId('list80').innerText()).split('\n');
  await page.keyboard.press('Enter');
  await title(name).waitFor();
  await app.locator('#root :focus:not([aria-hidden=true] *)').waitFor();
  await app.getByRole('button', { name: 'Back', exact: true }).press('Enter');
  await eventually(focused, 'list80');
  await press('Tab', 81);
});

test('the last row can be scrolled clear of the download bar', async t => {
  const { app, server, list, tab, button, open, comeBack } = await openTabs(t);
  await tab('Join in').click();
  await open('Groups');
  const isClearOf = (bar: Locator) => async () => {
    await list.evaluate(view => view.scrollBy(0, view.scrollHeight));
    const bottom = await list
      .getByRole('button')
      .evaluateAll(rows => Math.max(...rows.map(row => row.getBoundingClientRect().bottom)));
    const tabsTop = await topOf(tab('More'));
    const barTop = await topOf(bar);
    return barTop < tabsTop && bottom <= barTop;
  };

  server.world.switches.published = { lighthouse: '2' };
  server.world.switches.calls = [{ path: '/content', hold: true }];
  await comeBack();
  const downloading = app.getByText('Downloading updates...');
  await downloading.waitFor();
  await pause(500); // the bar slides in
  await eventually(isClearOf(downloading), true);
  for (const release of server.world.held.splice(0)) release();
  await button('Refresh').waitFor();
  await pause(500);
  await eventually(isClearOf(button('Refresh')), true);
});

test('filters narrow the list below them, and are still ticked after a restart', async t => {
  const { app, tab, button, open, rows, goBackTo, reload } = await openTabs(t);
  const topics = ['Before breakfast', 'In the evening'];
  const narrowed = [
    'Early Boats',
    'English at the Table',
    'Late Ferry',
    'Harbour Voices',
    'Kirk Hill Suppers',
  ];
  const openGroups = async () => {
    await tab('Join in').click();
    await open('Groups');
  };
  await openGroups();
  await button('Chart Room Readers').waitFor();
  await button('Filter').click();
  for (const name of topics) await app.getByRole('checkbox', { name }).click();
  await goBackTo('Groups');
  await eventually(rows, narrowed);

  await reload();
  await openGroups();
  await eventually(rows, narrowed);
  await button('Filter').click();
  await eventually(() => app.getByRole('checkbox', { checked: true }).allInnerTexts(), topics);
});

test('new content leaves the same three screens open, and another campus brings its own tabs', async t => {
  const lighthouse = await openTabs(t);
  const { app, server, tab, tabs, title, button, open, goBackTo, comeBack } = lighthouse;
  const { talk, name, top } = await goToTalk230(lighthouse);
  await open(name);

  server.world.switches.published = { lighthouse: '2' };
  await comeBack();
  await button('Refresh').click();
  await eventually(tabs, ['Home', 'Summer', 'Talks', 'Events', 'More']);
  await title(name).waitFor();
  await goBackTo('All talks');
  const { height } = (await talk.boundingBox())!;
  // It starts at the row that was the first in sight, even if only a part of that was.
  await eventually(async () => Math.abs((await topOf(talk)) - top) < 1.5 * height, true);
  await goBackTo('Talks');

  await tab('More').click();
  await open('Our church', 'Your app', 'Your campus');
  await app.getByRole('checkbox', { name: 'Online' }).click();
  await eventually(tabs, ['Home', 'Live', 'Summer', 'Talks', 'More']);
  await app.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});

test('places are listed nearest first, and open from their map', async t => {
  const { app, page, phone, tab, title, button, open, rows } = await openTabs(t);
  const hillside = { latitude: 44.1538, longitude: -64.5527 };
  await phone('answer', { place: hillside });
  await tab('More').click();
  await open('Our church', 'Where we are');
  await page.getByRole('button', { name: 'Allow', exact: true }).click();
  await button(/Hillside.*0\.00 km/).waitFor();
  // What has no point on the map comes before all others.
  assert.deepEqual((await rows()).slice(0, 2), ['Lighthouse Church, Online', 'Lighthouse Church, Hillside']);

  await button('Map').click();
  await app.getByTitle('Lighthouse Church, Hillside').click();
  await app.locator('.map-callout').click();
  await title('Lighthouse Church, Hillside').waitFor();
});

test('content that can not be read says so, and comes back', async t => {
  const { app, page, tab, button, open, comeBack } = await openTabs(t);
  const failing = page.getByRole('switch', { name: 'Content reads fail' });
  await tab('Talks').click();
  await button('Kitchen Questions').waitFor();
  await failing.check();
  await open('Room at the Table');
  await app.getByText("This list couldn't be loaded.").waitFor();
  await failing.uncheck();
  await button('Try again').click();
  await button('Five yoke of oxen').waitFor();

  await failing.check();
  await page.reload();
  await app.getByText('App content temporarily unavailable').waitFor();
  await failing.uncheck();
  await comeBack();
  await tab('Talks').click();
  await button('Kitchen Questions').waitFor();
});
