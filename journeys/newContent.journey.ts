// A church publishes new content while its members use the app, also a broken file, and also when they are gone
// before it has arrived.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { connectToMeadow } from './support/church';
import { type Opened, openApp } from './support/open';

/** What the app does when its user is back. */
async function comeBack({ phone }: Pick<Opened, 'phone'>) {
  await phone('background');
  await phone('foreground');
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

  server.world.switches.calls = [{ path: '/content', rate: 60_000 }];
  await page.getByLabel('Church that publishes').selectOption('meadow');
  await page.getByRole('radio', { name: '2, new' }).check();
  await comeBack(opened);
  await app.getByText('Downloading updates...').waitFor();
  await refresh.waitFor();
  assert.equal(await summer.count(), 0);
  await refresh.click();
  await app.getByText('Updated').waitFor();
  await summer.waitFor();

  server.world.switches.calls = [];
  await page.getByRole('radio', { name: '3, broken' }).check();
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
  const { app, page, server } = opened;
  await connectToMeadow(opened);
  server.world.switches = {
    ...server.world.switches,
    calls: [{ path: '/content', times: 1, rate: 10_000 }],
    published: { meadow: '2' },
  };
  await comeBack(opened);
  await app.getByText('Downloading updates...').waitFor();

  await page.reload();
  await app.getByRole('button', { name: 'Refresh' }).click();
  await app.getByRole('tab', { name: 'Summer' }).waitFor();
});
