// The panel beside the phone, worked as its users do: by its labels.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { expectText } from './support/expect';
import { openApp } from './support/open';

test('an app in the background waits behind its icon, with the number of new messages', async t => {
  const { page, app } = await openApp(t);
  await app.getByRole('radio', { name: '1×' }).waitFor();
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
  const facts = app.getByRole('region', { name: 'This phone' });
  await page.getByRole('radio', { name: 'iPhone' }).check();
  await expectText(facts, 'iOS');
  await page.getByLabel('Build', { exact: true }).selectOption('Development');
  await expectText(facts, 'Development');

  await page.reload();
  await expectText(facts, 'iOS', 'Development');
});

test('an erased app starts as if it were new, on the same phone', async t => {
  const { page, app, phone } = await openApp(t);
  await phone('set', { os: 'ios', build: '.env', flags: { DARK_MODE: false } });
  await app.getByRole('radio', { name: '2×' }).click();
  await page.evaluate(async () => {
    const folder = await navigator.storage.getDirectory();
    await folder.getFileHandle('talk.mp3', { create: true });
    await caches.open('pictures');
  });

  await page.getByRole('button', { name: 'Erase app data' }).click();
  await page.getByRole('button', { name: 'Erase everything' }).click();
  await app.getByRole('radio', { name: '1×', checked: true }).waitFor();
  await expectText(app.getByRole('region', { name: 'This phone' }), 'iOS', /DARK_MODE\s*On/);
  const left = await page.evaluate(async () => {
    const folder = await navigator.storage.getDirectory();
    const files: string[] = [];
    for await (const name of folder.keys()) files.push(name);
    return [...files, ...(await caches.keys())];
  });
  assert.deepEqual(left, []);
});

test('the panel asks for permissions, and remembers the answer', async t => {
  const { page } = await openApp(t);
  const request = () =>
    page.evaluate(() => window.phone.requestPermission('android.permission.WRITE_CALENDAR'));
  const first = request();
  await expectText(page.getByRole('alert'), 'android.permission.WRITE_CALENDAR');
  await page.getByRole('button', { name: 'Don’t allow' }).click();
  assert.deepEqual([await first, await request()], [false, false]);
  await expectText(page.getByRole('region', { name: 'Where it is' }), 'Not asked');
});

test('text size and appearance change while the app goes on', async t => {
  const { page, app } = await openApp(t);
  const title = app.getByRole('heading', { name: 'Welcome' });
  const look = () => title.evaluate(it => [getComputedStyle(it).fontSize, getComputedStyle(it).color]);
  const choice = app.getByRole('radio', { name: '2×' });
  await choice.evaluate(it => it.setAttribute('data-seen', ''));
  assert.deepEqual(await look(), ['32px', 'rgb(20, 32, 43)']);

  await page.getByRole('radio', { name: 'Huge' }).check();
  await page.getByRole('radio', { name: 'Dark' }).check();
  assert.deepEqual(await look(), ['64px', 'rgb(240, 244, 247)']);
  assert.equal(await choice.getAttribute('data-seen'), '');
});
