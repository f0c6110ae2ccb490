// End-to-end test of lazy loading: when the tabs are fetched, and what happens when a chunk can't be.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Route } from 'playwright-core';
import { connectToMeadow, meadowIn, openSettings } from './support/church';
import { openApp } from './support/open';

test('tabs and lists are requested together, and can be tried again when they fail to load', async t => {
  const { page, app, phone } = await openApp(t);
  await connectToMeadow({ app, phone });

  // Both are requested before either has arrived.
  const held = ['TabsScreen', 'mainContainers'].map(
    chunk => new Promise<Route>(resolve => void page.route(`**/${chunk}-*.js`, resolve, { times: 1 })),
  );
  await phone('restart');
  await Promise.all(held);
  await page.route('**/TabsScreen-*.js', route => route.abort());
  for (const route of await Promise.all(held)) await route.abort();

  await app.getByText('No internet connection').waitFor();
  await page.unroute('**/TabsScreen-*.js');
  await app.getByRole('button', { name: 'OK' }).click();
  await meadowIn(app).waitFor();
});

test('the finder loads no tabs, and the next screens are fetched before the browser goes offline', async t => {
  const { context, page, app, phone } = await openApp(t);
  await app.getByRole('textbox').waitFor();
  const loaded = await app
    .locator('body')
    .evaluate(() => JSON.stringify(performance.getEntriesByType('resource')));
  assert.match(loaded, /Onboarding-/);
  assert.doesNotMatch(loaded, /TabsScreen-|mainContainers-/);

  const preloaded = page.waitForResponse('**/SettingsScreen-*.js');
  await connectToMeadow({ app, phone });
  await preloaded;
  await page.waitForLoadState('networkidle');
  await context.setOffline(true);
  await openSettings(app);
});
