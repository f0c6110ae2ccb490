// End-to-end test that crash reports are delivered from the browser, at the next launch if necessary.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { chromium, type Page } from 'playwright-core';
import type { CrashReport } from '@/platform/crash/types';
import { bundlePart } from '@/scripts/bundlePart';
import { findBrowser } from '@/scripts/findBrowser';
import { startServer } from '@/server/startServer';

declare const reports: typeof import('./support/reportsPage');

/** Whether a report lies in the file for the next start. */
const isWaiting = (page: Page) =>
  page.evaluate(async () => {
    const folder = await (await navigator.storage.getDirectory()).getDirectoryHandle('documents');
    const file = await folder.getFileHandle('crashReports', { create: true });
    return (await file.getFile()).size > 0;
  });

test('a report that the service did not take arrives after the next start', async t => {
  const server = await startServer({ port: 0 });
  t.after(() => server.stop());
  const browser = await chromium.launch({ executablePath: findBrowser() });
  t.after(() => browser.close());
  const context = await browser.newContext();
  const { script } = await bundlePart('journeys/support/reportsPage.ts', 'reports');

  async function start() {
    const page = await context.newPage();
    // Any address will do: only a page with an address can store something.
    await page.goto(`${server.url}/demo/switches`);
    await page.addScriptTag({ content: script });
    await page.evaluate(() => reports.initRaygun());
    return page;
  }

  const arrived = () =>
    server.world.recorder.crashes.map(report => (report as CrashReport).Details.Error.Message);

  server.world.switches.calls = [{ path: '/recorder', status: 503 }];
  const first = await start();
  const refusal = first.waitForResponse('**/recorder/crashes');
  await first.evaluate(() => reports.crash.send(new Error('Not saved')));
  await refusal;
  while (!(await isWaiting(first))) await first.waitForTimeout(20);
  await first.close();
  assert.deepEqual(arrived(), []);

  server.world.switches.calls = [];
  const second = await start();
  while (await isWaiting(second)) await second.waitForTimeout(20);
  assert.deepEqual(arrived(), ['Not saved']);
});
