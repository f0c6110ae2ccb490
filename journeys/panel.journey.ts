// The panel beside the phone, worked as its users do: by its labels.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { connectToMeadow, meadowIn } from './support/church';
import { expectText } from './support/expect';
import { openApp } from './support/open';

const firstWords = 'Connect to your church';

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
  await phone('set', { os: 'ios', build: '.env', flags: { DARK_MODE: false } });
  await connectToMeadow({ app, phone });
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
  await expectText(page.getByRole('alertdialog'), 'android.permission.WRITE_CALENDAR');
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
  const changed = await look();
  assert.equal(Number.parseFloat(changed[0]!), 2 * Number.parseFloat(size!));
  assert.notEqual(changed[1], color);
  assert.equal(await app.locator('body').getAttribute('data-seen'), '');
});
