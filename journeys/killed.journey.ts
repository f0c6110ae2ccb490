// End-to-end test that the user's data survives the browser being killed at any point.
import assert from 'node:assert/strict';
import { mkdtempSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { bundleDatabaseWorker, bundlePart } from '@/scripts/bundlePart';
import { killer } from './support/killer';
import { launchBrowser } from './support/open';

declare const notes: typeof import('./support/notesPage');
declare const tell: (uuid: string) => void;

async function servePage() {
  const { script } = await bundlePart('journeys/support/notesPage.ts', 'notes');
  const answers = new Map([
    ['/', '<script src="/page.js"></script>'],
    ['/page.js', script],
    ['/worker', await bundleDatabaseWorker()],
  ]);
  const server = createServer(({ url = '' }, response) => {
    response.setHeader('content-type', url === '/' ? 'text/html' : 'text/javascript').end(answers.get(url));
  });
  await new Promise<void>(resolve => void server.listen(0, resolve));
  return server;
}

test('what was saved survives', { timeout: 600_000 }, async t => {
  const server = await servePage();
  const { port } = server.address() as AddressInfo;
  const profile = mkdtempSync(join(tmpdir(), 'killed-'));
  const launch = () => launchBrowser(profile);
  let context = await launch();
  t.after(async () => {
    await context.close();
    server.closeAllConnections();
    server.close();
    rmSync(profile, { recursive: true, force: true });
  });

  /** Each address has a database of its own, as if it were another phone. */
  async function open(phone: number): Promise<Page> {
    const page = await context.newPage();
    await page.goto(`http://phone-${phone}.localhost:${port}/`);
    return page;
  }

  /** `written` gets the notes whose save has answered. Where it is given, the time counts from the next one on. */
  async function killAfter(milliseconds: number, phone: number, written?: string[]) {
    const saved = written ?? [];
    const before = saved.length;
    const page = await open(phone);
    await page.exposeFunction('tell', (uuid: string) => void saved.push(uuid));
    const deviceId = await page.evaluate(() => notes.start());
    const kill = await killer(context);
    await page.evaluate(() => void notes.migrate().then(() => notes.writeNotes(tell)));
    while (written?.length === before) await wait(5);
    await wait(milliseconds);
    await kill();

    context = await launch();
    const next = await open(phone);
    assert.equal(await next.evaluate(() => notes.start()), deviceId);
    await next.evaluate(() => notes.migrate());
    const { migrations, stored } = await next.evaluate(() => notes.readAll());
    assert.equal(migrations.length, 21);
    for (const uuid of saved) {
      const found = stored.filter(note => note.uuid === uuid);
      assert.deepEqual(found, [{ uuid, note: `About ${uuid}` }]);
    }
    await next.close();
  }

  const page = await open(0);
  await page.evaluate(() => notes.start());
  const migrationTime = await page.evaluate(() => notes.migrate());
  await page.close();
  for (let phone = 1; phone <= 10; phone++) await killAfter((migrationTime * phone) / 10, phone);

  const written: string[] = [];
  for (let longer = 1; longer <= 10; longer++) await killAfter(30 * longer, 0, written);
});
