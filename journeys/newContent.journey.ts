// End-to-end test of content updates: while the app is in use, with a corrupt file, and when it closes
// mid-download.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as pause } from 'node:timers/promises';
import { idOf } from '@/server/content/addresses';
import { connectToMeadow, meadowIn } from './support/church';
import { findContainers, linkTo } from './support/everyScreen';
import { eventually } from './support/expect';
import { expectPlaying, openTalk } from './support/media';
import { openGroup } from './support/module';
import { type Opened, openApp, openPage } from './support/open';
import { pressPassing, pressUnhurried } from './support/press';
import { openLighthouse } from './support/savedPhone';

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
  // The panel's lists are fetched once they are on the screen.
  await page.getByRole('link', { name: 'Reports' }).click();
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

test('new content throws away neither a half-written message nor a playing video, and comes after them', async t => {
  const opened = await openLighthouse(t);
  const { app, server } = opened;
  const button = (name: string | RegExp) => app.getByRole('button', { name });
  const close = app.getByRole('button', { name: 'Close', exact: true });
  const subject = app.getByRole('textbox', { name: 'Subject' });
  const video = app.locator('video');
  /** Its label is another one while a link waits for the new content. */
  const refresh = button(/^(Refresh|ViewNewMessage)$/);
  /** Newer content waits until the user arrives at such a tab. */
  const look = async (tab: string) => {
    await app.getByRole('tab', { name: tab }).click();
    await app.getByRole('tab', { name: tab, selected: true }).waitFor();
    await pause(500);
  };

  await openGroup(opened, 'Harbour Voices');
  for (const name of [/Messages/, 'New message']) await pressUnhurried(button(name).last());
  await subject.fill('Tenors on Friday');
  server.world.switches.published = { lighthouse: '2' };
  await comeBack(opened);
  await eventually(async () => downloads(opened), ['DBDownloadStarted', 'DBDownloadSucceeded']);
  await look('Talks');
  await refresh.waitFor();
  // One leads into that tab, the other to a tab that only the new content has.
  const [groups] = findContainers('hmt_groups');
  const summer = linkTo(idOf('lighthouse', 'list', 'Summer'));
  for (const link of [groups, summer]) {
    await opened.phone('link', `app://${link}`);
    await app.getByText('Discard changes?').waitFor();
    await button('Cancel').click();
  }
  await pressPassing(close);
  await look('Join in');
  assert.equal(await subject.inputValue(), 'Tenors on Friday');

  await openTalk(app, 'Room at the Table', 'Five yoke of oxen');
  await button('Watch').first().click();
  await expectPlaying(video);
  await opened.phone('back');
  await look('Join in');
  await close.click();
  await button('Discard').click();
  await look('Talks');
  await look('Events');
  await expectPlaying(video);
  await refresh.waitFor();

  await button('Close video').click();
  await app.getByRole('tab', { name: 'Talks' }).click();
  await app.getByRole('tab', { name: 'Summer', selected: true }).waitFor();
  await refresh.waitFor({ state: 'detached' });
});
