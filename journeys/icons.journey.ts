// Lazy-loaded icons: tabs appear together with theirs, and the others are there when the network is gone.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as delay } from 'node:timers/promises';
import { groupLoaders } from '@/app/design/icons/tables/pieceLoaders';
import { connectToLighthouse } from './support/church';
import { openApp } from './support/open';

const iconFiles = /\/(outlines-E|outlineGroup|streamline-)/;
const missingOutline = 'path[d="M0 0v0v0v0z"]';

/** Runs in the page: notes for each tab whether it had its icon when the tabs were first rendered. */
const watchTabs = `new MutationObserver((_, observer) => {
  const tabs = [...document.querySelectorAll('[data-testid=tabNavigator] [role=tablist] [aria-selected]')];
  if (tabs.length === 0) return;
  observer.disconnect();
  document.body.dataset.tabIcons = tabs.map(tab =>
    tab.querySelector('path') ? !tab.querySelector('${missingOutline}') : /[\\uE000-\\uEFFF]/.test(tab.textContent),
  );
}).observe(document, { childList: true, subtree: true })`;

test('on a slow network the tabs appear together with their icons, as outlines and as a font', async t => {
  const opened = await openApp(t);
  const { context, page, app, phone } = opened;
  await connectToLighthouse(opened);
  await context.addInitScript(watchTabs);
  await context.route(iconFiles, route => delay(300).then(() => route.continue()));
  await page.reload();
  for (const os of ['android', 'ios'] as const) {
    if (os === 'ios') await phone('set', { os });
    const icons = await app.locator('body[data-tab-icons]').getAttribute('data-tab-icons');
    assert.equal(icons, 'true,true,true,true,true', os);
  }
  await context.unrouteAll({ behavior: 'ignoreErrors' });
});

test('after the background loading, a screen that is first opened offline has its icons', async t => {
  const opened = await openApp(t);
  const { context, page, app } = opened;
  await connectToLighthouse(opened);
  const loaded = new Set<string>();
  // A chunk is fetched first and then imported from the cache, which routing turns off.
  page.on('requestfinished', request => {
    if (request.resourceType() === 'script' && request.url().includes('/outlineGroup'))
      loaded.add(request.url());
  });
  await page.reload();
  await page.waitForEvent('requestfinished', () => loaded.size === groupLoaders.length);

  await context.route(iconFiles, route => route.abort('internetdisconnected'));
  await app.getByRole('tab', { name: 'More' }).click();
  const row = app.getByRole('button').filter({ hasText: 'The Dory' });
  await row.locator(`path:not(${missingOutline})`).waitFor();
});
