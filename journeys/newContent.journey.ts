// End-to-end test of content updates: while the app is in use, with a corrupt file, and when it closes
// mid-download.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { connectToMeadow, meadowIn } from './support/church';
import { type Opened, openApp, openPage } from './support/open';

/** What the app does when its user is back. */
async function comeBack({ phone }: Pick<Opened, 'phone'>) {
  await phone('background');
  await phone('foreground');
}

function letContentThrough({ server: { world } }: Opened) {
  world.switches.calls = [];
  for (const letGo of world.held.splice(0)) letGo();
}

async function publish({ page }: Opened, version: string) {
  await Promise.all([
    page.waitForResponse(reply => reply.request().method() === 'PUT' && reply.url().endsWith('/switches')),
    page.getByRole('radio', { name: version }).click(),
  ]);
}

const downloads = ({ server }: Opened) =>
  (server.world.recorder.events as { event: string }[])
    .map(({ event }) => event)
    .filter(event => /^DB(Down|App)/.test(event))
    .reverse();

test('new content comes by itself and is shown at a press; a broken file changes nothing', async t => {
  const opened = await openApp(t);
  const { app, page, server } = opened;
  await connectToMeadow(opened);
  server.world.recorder.events = [];
  const summer = app.getByRole('tab', { name: 'Summer' });
  const refresh = app.getByRole('button', { name: 'Refresh' });

  server.world.switches.calls = [{ path: '/content', hold: true }];
  await page.getByLabel('Church that publishes').selectOption('meadow');
  await publish(opened, '2, new');
  await comeBack(opened);
  await app.getByText('Downloading updates...').waitFor();
  letContentThrough(opened);
  await refresh.waitFor();
  assert.equal(await summer.count(), 0);
  await Promise.all([app.getByText('Updated').waitFor({ state: 'attached' }), refresh.click()]);
  await summer.waitFor();

  await publish(opened, '3, broken');
  await comeBack(opened);
  await page.getByText('DBDownloadFailed').waitFor();
  assert.equal(await refresh.count(), 0);
  assert.equal(await summer.count(), 1);
  assert.deepEqual(downloads(opened), [
    'DBDownloadStarted',
    'DBDownloadSucceeded',
    'DBApplied',
    'DBDownloadStarted',
    'DBDownloadFailed',
  ]);
});

test('closed in the midst of an update, the app is whole at the next start, and updates anew', async t => {
  const opened = await openApp(t);
  const { app, page, server, context } = opened;
  await connectToMeadow(opened);
  server.world.switches = {
    ...server.world.switches,
    calls: [{ path: '/content', rate: 2000 }],
    published: { meadow: '2' },
  };
  await comeBack(opened);
  await app.locator('[role=progressbar][aria-label=Download]:not([aria-valuenow="0"])').waitFor();
  server.world.switches.calls = [{ path: '/content', hold: true }];
  await page.close({ runBeforeUnload: false });

  const again = (await openPage(context, server.url)).app;
  const summer = again.getByRole('tab', { name: 'Summer' });
  await meadowIn(again).waitFor();
  await again.getByText('Downloading updates...').waitFor();
  assert.equal(await summer.count(), 0);
  letContentThrough(opened);
  await again.getByRole('button', { name: 'Refresh' }).click();
  await summer.waitFor();
});
