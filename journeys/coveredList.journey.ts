// End-to-end test of a long list covered by another screen, which must keep its size and scroll position.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { chromium } from 'playwright-core';
import { bundlePart } from '@/scripts/bundlePart';
import { findBrowser } from '@/scripts/findBrowser';

/** As the app's own page lays itself out. */
const html = `<!doctype html><style>
  html, body { height: 100%; margin: 0 }
  body { overflow: hidden }
  #root { display: flex; height: 100%; flex: 1 }
</style><div id="root"></div>`;

test('a list keeps its scroll position, also when its rows have changed below another screen', async t => {
  const { script, style } = await bundlePart('journeys/support/listPage.ts');
  const browser = await chromium.launch({ executablePath: findBrowser() });
  t.after(() => browser.close());
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.setContent(html);
  await page.addStyleTag({ content: style });
  await page.addScriptTag({ content: script });

  const list = page.getByTestId('listView');
  const elements = () => list.locator('*').count();
  await page.getByText('Talk 0').waitFor();
  await list.evaluate(view => {
    view.scrollTop = 24_000;
  });
  const talk = page.getByText('Talk 302', { exact: true });
  await talk.waitFor();
  const place = await talk.boundingBox();
  const before = await elements();
  assert.ok(before < 500, 'Only what is in sight is drawn');

  await talk.click();
  await page.getByRole('button', { name: 'Take the last hundred away' }).click();
  assert.equal(await talk.isVisible(), false);
  // The list hears of its size a moment later.
  await page.waitForTimeout(300);
  await page.getByRole('button', { name: 'Back to the list' }).click();
  await talk.waitFor();
  assert.deepEqual(await talk.boundingBox(), place);
  assert.ok((await elements()) < before * 1.5);
});
