// End-to-end test of the simulator's panel, operated by its labels.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { idOf } from '@/server/content/addresses';
import { demoChurches } from '@/server/content/demoChurches';
import { connectToMeadow, meadowIn } from './support/church';
import { eventually, expectText } from './support/expect';
import { openApp } from './support/open';
import { pressPassing } from './support/press';
import { openLighthouse } from './support/savedPhone';
import { sendCodeTo } from './support/signIn';

const firstWords = 'Connect to your church';

test('the panel names each church with its keyword, and shows what it offers', async t => {
  const { context, page } = await openApp(t);
  await page.getByRole('heading', { name: 'Type lighthouse into the phone' }).waitFor();
  const churches = page.getByRole('region', { name: 'Churches' }).getByRole('listitem');
  for (const { keyword, name } of demoChurches) {
    const opening = context.waitForEvent('page');
    await churches
      .filter({ has: page.getByText(keyword, { exact: true }) })
      .getByRole('link', { name })
      .click();
    const tab = await opening;
    await tab.getByRole('heading', { name, level: 1 }).waitFor();
    await tab.close();
    // The panel knows the ids by heart.
    await page.getByLabel('What led to the installation').selectOption(idOf(keyword));
  }
});

test('without the network the app gets no answers, and says why', async t => {
  const { page, app } = await openApp(t);
  const network = page.getByRole('switch', { name: 'Network' });
  await app.getByText('Find my church by name').click();
  await network.uncheck();
  await app.getByLabel('Church name').fill('Meadow');
  await app.getByText('No internet connection').waitFor();
  await network.check();
  await app.getByRole('button', { name: 'TRY AGAIN' }).click();
  await app.getByRole('button', { name: 'Meadow Church' }).waitFor();
});

test('notifications, pending messages and links reach the app with what they carry', async t => {
  const { page, app } = await openLighthouse(t);
  await page.getByRole('heading', { name: 'The phone is with Lighthouse Church' }).waitFor();
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

  await press('Tap without link');
  const question = app.getByRole('alertdialog', { name: 'New Message' });
  await expectText(question, 'This is how we reach you');
  await question.getByRole('button', { name: 'Ignore' }).click();

  await page.getByRole('switch', { name: 'App in the foreground' }).uncheck();
  await press('Tap with link');
  await app.getByRole('tab', { name: 'Talks', selected: true }).waitFor();

  const fetched = ['message-2', 'message-3'].map(uuid => page.waitForResponse(`**/message/${uuid}`));
  await press('Deliver');
  for (const answer of await Promise.all(fetched)) assert.equal(answer.status(), 200);
  assert.deepEqual(await page.evaluate(() => window.phone.state.left.pending), []);

  await page.getByLabel('Link from outside the app').fill('app://meadow');
  await press('Open');
  await app.getByRole('alertdialog', { name: 'Connect to Meadow Church?' }).waitFor();
});

test('another phone, build or flag restarts the app, which keeps its church; production heeds no flag', async t => {
  const { page, app, phone } = await openApp(t);
  await connectToMeadow({ app, phone });
  await page.getByRole('radio', { name: 'Dark' }).check();
  const restartedBy = async (change: () => Promise<unknown>) => {
    await app.locator('body').evaluate(it => it.setAttribute('data-old', ''));
    await change();
    await meadowIn(app.locator('body:not([data-old])')).waitFor();
  };
  /** Light text is on a dark background. */
  const isDark = async () => {
    const color = await meadowIn(app).evaluate(it => getComputedStyle(it).color);
    return Number(/\d+/.exec(color)) > 127;
  };
  const build = page.getByLabel('Build', { exact: true });

  await restartedBy(() => page.getByRole('radio', { name: 'iPhone' }).check());
  await expectText(page.getByRole('region', { name: 'What the app did to its phone' }), 'shell_version');
  await restartedBy(() => build.selectOption('Development'));
  assert.equal(await isDark(), true);
  await restartedBy(() => page.getByLabel('DARK_MODE').selectOption('Off'));
  assert.equal(await isDark(), false);
  await restartedBy(() => build.selectOption('Production'));
  assert.equal(await isDark(), true);
});

test('an app in the background waits behind its icon, with the number of new messages', async t => {
  const { page, app } = await openApp(t);
  await app.getByText(firstWords).waitFor();
  await page.getByRole('switch', { name: 'App in the foreground' }).click();
  await page.getByLabel('Arrived while the app was closed').fill('message-4, message-5');
  await page.getByRole('button', { name: 'Deliver' }).click();

  const icon = page.getByRole('button', { name: 'Open Nave' });
  await expectText(icon, '2');
  await icon.click();
  assert.equal(await page.getByRole('switch', { name: 'App in the foreground' }).isChecked(), true);
});

test('the chosen phone outlives a reload of the page', async t => {
  const { page, app } = await openApp(t);
  await page.getByRole('radio', { name: 'One church' }).check();
  await app.getByText('Welcome to Lighthouse Church').waitFor();
  await page.reload();
  await app.getByText('Welcome to Lighthouse Church').waitFor();
  assert.equal(await page.getByRole('radio', { name: 'One church' }).isChecked(), true);
});

test('an erased app starts as if it were new, on the same phone', async t => {
  const { page, app, phone } = await openApp(t);
  await connectToMeadow({ app, phone });
  await phone('set', { os: 'ios', build: '.env', flags: { DARK_MODE: false } });
  await page.evaluate(async () => {
    const folder = await navigator.storage.getDirectory();
    await folder.getFileHandle('talk.mp3', { create: true });
    await caches.open('pictures');
  });

  await page.getByRole('button', { name: 'Erase app data' }).click();
  await page.getByRole('button', { name: 'Erase everything' }).click();
  await app.getByText(firstWords).waitFor();
  assert.equal(await page.getByRole('radio', { name: 'iPhone' }).isChecked(), true);
  assert.equal(await page.getByLabel('DARK_MODE').inputValue(), 'built');
  const left = await page.evaluate(async () => {
    const folder = await navigator.storage.getDirectory();
    const files: string[] = [];
    for await (const name of folder.keys()) files.push(name);
    return [...files, ...(await caches.keys())];
  });
  assert(!left.includes('talk.mp3') && !left.includes('pictures'), left.join());
});

test('the phone asks for permissions, and remembers the answer', async t => {
  const { page } = await openApp(t);
  const request = () =>
    page.evaluate(() => window.phone.requestPermission('android.permission.WRITE_CALENDAR'));
  const first = request();
  await expectText(page.getByRole('alertdialog'), 'Allow Nave to add events to your calendar?');
  await page.getByRole('button', { name: 'Don’t allow' }).click();
  assert.deepEqual([await first, await request()], [false, false]);
  await expectText(page.getByRole('region', { name: 'Where it is' }), 'Not asked');
});

test('text size and appearance change while the app goes on', async t => {
  const { page, app, phone } = await openApp(t);
  await connectToMeadow({ app, phone });
  const row = meadowIn(app);
  const look = () => row.evaluate(it => [getComputedStyle(it).fontSize, getComputedStyle(it).color]);
  await app.locator('body').evaluate(it => it.setAttribute('data-seen', ''));
  const [size, color] = await look();

  await page.getByRole('radio', { name: 'Huge' }).check();
  await page.getByRole('radio', { name: 'Dark' }).check();
  await eventually(async () => {
    const [newSize, newColor] = await look();
    return [Number.parseFloat(newSize!), newColor !== color];
    // Twice the size would leave no room beside the picture.
  }, [1.5 * Number.parseFloat(size!), true]);
  assert.equal(await app.locator('body').getAttribute('data-seen'), '');
});

test('the app takes no input while the phone asks for a permission', async t => {
  const { page, app } = await openApp(t);
  const link = app.getByText('Find my church by name');
  const { x, y } = (await link.boundingBox())!;
  const request = page.evaluate(() => window.phone.requestPermission('android.permission.WRITE_CALENDAR'));
  await page.getByRole('alertdialog').waitFor();

  await page.mouse.click(x + 5, y + 5);
  await page.getByRole('alertdialog').press('Tab');
  await page.keyboard.press('Enter');
  await page.getByRole('alertdialog').waitFor({ state: 'detached' });
  assert.equal(await request, true);
  assert.equal(await app.getByLabel('Church name').count(), 0);
  await link.click();
  await app.getByLabel('Church name').waitFor();
});

test('only an app for one church has a content file to choose', async t => {
  const { page } = await openApp(t);
  assert.equal(await page.getByLabel('Content file').isDisabled(), true);
  await page.getByRole('radio', { name: 'One church' }).check();
  assert.equal(await page.getByLabel('Content file').isDisabled(), false);
});

test('in a narrow window the panel opens over the app, which keeps running', async t => {
  const { page, app } = await openApp(t, { viewport: { width: 390, height: 700 } });
  await app.getByText('Find my church by name').click();
  await page.getByRole('button', { name: 'Panel' }).click();
  await page.getByRole('switch', { name: 'Network' }).uncheck();
  assert.equal(await page.locator('.panel').evaluate(it => it.scrollWidth), 390);
  await page.getByRole('button', { name: 'Phone', exact: true }).click();
  await app.getByLabel('Church name').fill('Meadow');
  await app.getByText('No internet connection').waitFor();
});

test('texts and notifications appear on the phone, whose app can be used under the texts', async t => {
  const opened = await openLighthouse(t);
  const { page, app } = opened;
  const phone = page.getByRole('main', { name: 'Phone' });
  await page.getByLabel('Title of a new one').fill('Fog at nine');
  await page.getByRole('button', { name: 'Send', exact: true }).click();
  await pressPassing(phone.getByRole('button', { name: 'Fog at nine' }));
  await app.getByRole('heading', { name: 'Fog at nine' }).waitFor();
  await app.getByRole('button', { name: 'Close' }).click();

  await app.getByRole('button', { name: /^Profile/ }).click();
  await app.getByRole('button', { name: /sign in/i }).click();
  await sendCodeTo(opened, '202 555 0177');
  const text = phone.getByText(/Your security code is/);
  assert.equal(await text.evaluate(it => getComputedStyle(it).pointerEvents), 'none');
});

test('the app keeps the width that it started with, and starts anew where that has no room', async t => {
  const height = 700;
  const { page, app } = await openApp(t, { viewport: { width: 500, height } });
  const readWidth = () => app.locator('body').evaluate(() => innerWidth);
  await app.getByText('Find my church by name').click();
  await page.setViewportSize({ width: 820, height });
  await app.getByLabel('Church name').waitFor();
  assert.equal(await readWidth(), 500);
  await page.setViewportSize({ width: 400, height });
  await app.getByLabel('Church name').waitFor({ state: 'detached' });
  await app.getByText(firstWords).waitFor();
  await eventually(readWidth, 400);
});

test('a section that fails to render takes neither the phone nor the other sections with it', async t => {
  const { page, app, server } = await openApp(t);
  await app.getByText(firstWords).waitFor();
  server.world.recorder.crashes.push({});
  // Sections fetch what they show once they are on the screen.
  await page.getByRole('link', { name: 'Reports' }).click();
  const failure = page.getByRole('region', { name: 'This section failed' });
  await failure.waitFor();
  await page.getByRole('switch', { name: 'Network' }).waitFor();
  await app.getByText(firstWords).waitFor();

  server.world.recorder.crashes.length = 0;
  await failure.getByRole('button', { name: 'Try again' }).click();
  await page.getByRole('region', { name: 'What the app reports' }).waitFor();
});
