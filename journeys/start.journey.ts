// End-to-end test of start-up: the app remembers its church, and waits only for another open tab.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Route } from 'playwright-core';
import { connectToMeadow, meadowIn } from './support/church';
import { anotherMachine, openApp, openPage } from './support/open';

const firstWords = 'Connect to your church';

test('a spinner shows until the app is there', async t => {
  const { page, app, phone } = await openApp(t);
  await app.getByText(firstWords).waitFor();
  const held = new Promise<Route>(resolve => void page.route('**/AppRoot-*.js', resolve));
  await phone('restart');
  await app.getByRole('progressbar', { name: 'Loading' }).waitFor();
  await (await held).continue();
  await app.getByText(firstWords).waitFor();
});

test('a church outlives a tab that is closed at once, and needs no network then', async t => {
  const { server, context, page, app, phone } = await openApp(t);
  await connectToMeadow({ app, phone });
  await phone('network', false);
  await page.close({ runBeforeUnload: false });

  const again = await openPage(context, server.url);
  await meadowIn(again.app).waitFor();
});

test('a second tab waits until the first is closed', async t => {
  const { server, context, page, app } = await openApp(t);
  await app.getByText(firstWords).waitFor();

  const second = await openPage(context, server.url);
  await second.page.getByText('The app is open in another tab.').first().waitFor();
  assert.equal(await second.app.getByText(firstWords).count(), 0);
  await page.close();
  await second.app.getByText(firstWords).waitFor();
});

test('a browser that refuses locks isn’t taken for one with another tab', async t => {
  const { page, app } = await openApp(t);
  await page.addInitScript(() => {
    LockManager.prototype.request = () => Promise.reject(new DOMException('No', 'SecurityError'));
  });
  await page.reload();
  await app.getByText(firstWords).waitFor();
});

test('a page that the browser has kept starts anew on Back, without its old app', async t => {
  const { page, app } = await openApp(t);
  await app.getByText(firstWords).waitFor();
  const reloaded = page.waitForEvent('domcontentloaded');
  const frames = await page.evaluate(() => {
    window.dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
    return window.frames.length;
  });
  assert.equal(frames, 0);
  await reloaded;
  await app.getByText(firstWords).waitFor();
});

test('in a narrow window the app has all the room', async t => {
  const viewport = { width: 390, height: 700 };
  const { page, app } = await openApp(t, { viewport });
  await app.getByText(firstWords).waitFor();
  const frame = await page.locator('iframe').boundingBox();
  assert.deepEqual(frame, { x: 0, y: 0, ...viewport });
});

test("when the app's code can't be fetched, it says so and tries again", async t => {
  const { page, app, phone } = await openApp(t);
  await app.getByText(firstWords).waitFor();

  for (const script of ['**/index-*.js', '**/AppRoot-*.js']) {
    await page.route(script, route => route.abort());
    await phone('restart');
    await app.getByText("The app couldn't be loaded.").waitFor();
    await page.unroute(script);
    await app.getByRole('button', { name: 'Try again' }).click();
    await app.getByText(firstWords).waitFor();
  }
});

test('over plain http from another machine the app works, and the console says what it lacks', async t => {
  const { server, context, page: local } = await openApp(t);
  await local.close();
  const warnings: string[] = [];
  context.on('console', message => warnings.push(message.text()));
  const opened = await openPage(context, server.url.replace('localhost', anotherMachine));
  await opened.app.getByText(firstWords).waitFor();
  await connectToMeadow(opened);
  assert.match(warnings.join('\n'), /keep the app open in one tab only/);

  await opened.phone('restart');
  await meadowIn(opened.app).waitFor();
});
