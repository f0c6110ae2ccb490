// From the first start on: the app keeps what it is told, and hears what happens to its phone.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { expectText } from './support/expect';
import { openApp, openPage } from './support/open';

test('the chosen speed outlives a tab that is closed at once', async t => {
  const { server, context, page, app } = await openApp(t);
  await app.getByRole('radio', { name: '1.5×' }).click();
  await page.close({ runBeforeUnload: false });

  const again = await openPage(context, server.url);
  await again.app.getByRole('radio', { name: '1.5×', checked: true }).waitFor();
});

test('each event shows with what it carried', async t => {
  const { app, phone } = await openApp(t);
  const network = app.getByRole('region', { name: 'This phone' });
  const report = app.getByRole('region', { name: 'Last report' });
  await expectText(network, 'Online');

  await phone('network', false);
  await expectText(network, 'Offline');
  await phone('network', true);
  await expectText(network, 'Online');

  await phone('background');
  await phone('foreground');
  await expectText(report, 'App back on the screen');

  await phone('link', 'app://meadow?utm_source=mail');
  await expectText(report, 'app://meadow?utm_source=mail');

  await phone('push', { message_uuid: 'message-7', background: true });
  await expectText(report, 'message-7', 'None', 'In the background');
  await phone('push', {
    message_uuid: 'message-8',
    background: false,
    deep_link: 'app://content/container/1',
  });
  await expectText(report, 'message-8', 'app://content/container/1', 'On the screen');

  await phone('pending', ['message-9', 'message-10']);
  await expectText(report, '2 messages delivered', 'message-9', 'message-10');
});

test('another phone, another build and a flag restart the app, which keeps its speed', async t => {
  const { app, phone } = await openApp(t);
  const facts = app.getByRole('region', { name: 'This phone' });
  await app.getByRole('radio', { name: '2×' }).click();

  await phone('set', { os: 'ios' });
  await expectText(facts, 'iOS 17', 'Production');
  await phone('set', { build: '.env' });
  await expectText(facts, 'Development');
  await phone('set', { flags: { DARK_MODE: false } });
  await expectText(facts, /DARK_MODE\s*Off/);
  await phone('set', { build: '.env.production' });
  await expectText(facts, /DARK_MODE\s*On/);
  await app.getByRole('radio', { name: '2×', checked: true }).waitFor();
});

test('a second tab waits until the first is closed', async t => {
  const { server, context, page, app } = await openApp(t);
  await app.getByRole('radio', { name: '1×' }).waitFor();

  const second = await openPage(context, server.url);
  await second.page.getByText('The app is open in another tab.').first().waitFor();
  assert.equal(await second.app.getByRole('radio').count(), 0);
  await page.close();
  await second.app.getByRole('radio', { name: '1×' }).waitFor();
});

test('in a narrow window the app has all the room', async t => {
  const viewport = { width: 390, height: 700 };
  const { page, app } = await openApp(t, { viewport });
  await app.getByRole('radio', { name: '1×' }).waitFor();
  const frame = await page.locator('iframe').boundingBox();
  assert.deepEqual(frame, { x: 0, y: 0, ...viewport });
});

test("when the app's code can't be fetched, it says so and tries again", async t => {
  const { page, app, phone } = await openApp(t);
  await app.getByRole('radio', { name: '1×' }).waitFor();

  await page.route('**/AppRoot-*.js', route => route.abort());
  await phone('restart');
  await app.getByText("The app couldn't be loaded.").waitFor();
  await page.unroute('**/AppRoot-*.js');
  await app.getByRole('button', { name: 'Try again' }).click();
  await app.getByRole('radio', { name: '1×' }).waitFor();
});
