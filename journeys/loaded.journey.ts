// End-to-end test of network requests: the first screen waits for nothing that it doesn't show.
import assert from 'node:assert/strict';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';
import { developmentBuild } from '@/scripts/buildWeb';
import { openApp } from './support/open';

/** Strings in the code that should be loaded later. */
const later = {
  stories: 'storiesOf',
  'the player of animations': 'bodymovin',
  'the sign-in forms': 'Enter your mobile number',
  'the notice of a new feature': 'We added something new',
  'outlined illustrations': '0 0 146 146',
  'shaded illustrations': '0 0 244 242',
};

const scriptsIn = (build: string) =>
  readdirSync(build, { recursive: true, encoding: 'utf8' })
    .filter(name => name.endsWith('.js'))
    .map(name => readFileSync(join(build, name), 'utf8'))
    .join('\n');

test('the first screen loads no story, illustration, player or icon font, and doesn’t wait for icon outlines', async t => {
  const { context, page, app } = await openApp(t);
  const scripts: string[] = [];
  const fonts: string[] = [];
  context.on('request', request => request.url().endsWith('.ttf') && fonts.push(request.url()));
  await context.route('**/*.js', async route => {
    // The outlines never arrive.
    if (route.request().url().includes('/outlines-E')) return;
    const response = await route.fetch();
    scripts.push(await response.text());
    await route.fulfill({ response });
  });
  await page.reload();
  await app.getByRole('heading', { name: 'Connect to your church' }).waitFor();
  const first = scripts.join('\n');
  await context.unrouteAll({ behavior: 'ignoreErrors' });

  assert.deepEqual(fonts, []);
  const all = scriptsIn(developmentBuild);
  for (const [what, word] of Object.entries(later)) {
    assert(all.includes(word), `"${word}" no longer stands for ${what}`);
    assert(!first.includes(word), `It loads ${what}`);
  }
});
