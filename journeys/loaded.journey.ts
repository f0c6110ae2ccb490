// What a browser fetches: the first screen waits for nothing that it doesn't show.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { BrowserContext } from 'playwright-core';
import { openApp } from './support/open';

/** Words that stand in the code of what should come later. */
const later = {
  stories: 'storiesOf',
  'the player of animations': 'bodymovin',
  'the sign-in forms': 'Enter your mobile number',
  'the notice of a new feature': 'We added something new',
};

function watchScripts(context: BrowserContext) {
  const scripts = new Map<string, Promise<string>>();
  context.on('response', answer => {
    if (answer.url().endsWith('.js')) scripts.set(answer.url(), answer.text());
  });
  return async () => (await Promise.all(scripts.values())).join('\n');
}

test('stories are loaded for the catalogue, and not for the first screen', async t => {
  const { context, page, app, server } = await openApp(t);
  const loaded = watchScripts(context);
  await page.reload();
  await app.getByRole('heading').first().waitFor();
  const first = await loaded();
  for (const [what, word] of Object.entries(later)) assert(!first.includes(word), `It loads ${what}`);

  await page.goto(`${server.url}/catalogue`);
  await page.getByRole('tab').first().waitFor();
  assert((await loaded()).includes(later.stories));
});
