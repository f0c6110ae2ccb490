// From the first start on: the app knows its church again, and waits for nobody but another tab.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { connectToMeadow, meadowIn } from './support/church';
import { openApp, openPage } from './support/open';

const firstWords = 'Connect to your church';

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

  await page.route('**/AppRoot-*.js', route => route.abort());
  await phone('restart');
  await app.getByText("The app couldn't be loaded.").waitFor();
  await page.unroute('**/AppRoot-*.js');
  await app.getByRole('button', { name: 'Try again' }).click();
  await app.getByText(firstWords).waitFor();
});
