// End-to-end tests of YouTube, Vimeo and plain video files. They watch the video element, not the store.
import assert from 'node:assert/strict';
import { type TestContext, test } from 'node:test';
import type { Locator } from 'playwright-core';
import { eventually } from './support/expect';
import { openTalk, pressListen, readMedia } from './support/media';
import { openLighthouse } from './support/savedPhone';

/** A negative time counts from the end. */
const seek = (video: Locator, seconds: number) =>
  video.evaluate((element: HTMLVideoElement, to) => {
    // In a video of 600 seconds, -1 goes to 599. The duration is NaN until the metadata is loaded,
    // and setting that throws, so callers first wait with `playsPast` or `resumesAt`.
    element.currentTime = to < 0 ? element.duration + to : to;
  }, seconds);

/** Waits until the video plays with sound, beyond the given second. */
const playsPast = (video: Locator, seconds: number) =>
  eventually(
    async () => {
      const { currentTime, paused, muted } = await readMedia(video);
      // The time changes with each read, so it is reduced to a yes or no that can be compared. All
      // three values come from the same read and have to be right together.
      return { isPast: currentTime > seconds, paused, muted };
    },
    { isPast: true, paused: false, muted: false },
  );

/** The element has played nothing before the position at which its predecessor was left. */
async function resumesAt(video: Locator, seconds: number) {
  await playsPast(video, seconds + 1);
  // `played` is sorted, so its first range starts at the earliest second this element has played.
  // Left at 121.4, a start at 120.9 passes, while one that began at 0 and then jumped fails. The
  // wait above also ensures that there is a range, as `start(0)` throws without one.
  const startedAt = await video.evaluate(({ played }: HTMLVideoElement) => played.start(0));
  assert.ok(Math.abs(startedAt - seconds) < 2, `Resumed at ${startedAt} instead of ${seconds}`);
}

async function pause(video: Locator) {
  await video.evaluate((element: HTMLVideoElement) => element.pause());
  // The position is read only after the pause has been seen, so it no longer moves and can serve
  // as the mark for `resumesAt`.
  await eventually(async () => (await readMedia(video)).paused, true);
  return (await readMedia(video)).currentTime;
}

async function openPhone(t: TestContext, os: 'android' | 'ios') {
  const opened = await openLighthouse(t);
  const { app, page, phone } = opened;
  const errors: Error[] = [];
  page.on('pageerror', error => errors.push(error));
  // Errors thrown in the page don't fail a test by themselves. They are collected from here on and
  // compared once the test has ended, even if it failed earlier.
  t.after(() => assert.deepEqual(errors, []));
  if (os === 'ios') await phone('set', { os });

  const button = (name: string | RegExp) => app.getByRole('button', { name, exact: true });
  // A locator is looked up anew at each use, so this one also serves for a talk that is opened
  // later.
  const watchButton = button(/^watch/i).first();
  return {
    ...opened,
    button,
    watchButton,
    pageOf: (service: string) => app.frameLocator(`iframe[title="${service} video"]`),
    // This runs inside the app's frame, so it measures the phone's screen and not the browser
    // window.
    isLandscape: () => app.locator('body').evaluate(() => innerWidth > innerHeight),
    async watch(series: string, talk: string) {
      await openTalk(app, series, talk);
      await watchButton.click();
    },
  };
}

for (const os of ['android', 'ios'] as const) {
  test(`${os}: Vimeo pauses in the mini player, continues when expanded, and gives way to audio`, async t => {
    const { app, phone, button, pageOf, watch } = await openPhone(t, os);
    const video = pageOf('Vimeo').locator('video');
    await watch('Songs for the Night Watch', 'Ten past three');
    await playsPast(video, 2);
    await seek(video, 95);
    await playsPast(video, 96);
    await phone('background');
    await eventually(async () => (await readMedia(video)).paused, true);
    await phone('foreground');
    // The position has to be read before Back, which removes the player's frame. Expanding then
    // creates a new element, whose `played` starts out empty.
    const { currentTime: left } = await readMedia(video);

    await button('Back').click();
    await app.getByText('Expand to keep watching').waitFor();
    assert.equal(await app.getByTitle('Vimeo video').count(), 0);
    await button(/^Expand video/).click({ position: { x: 40, y: 40 } });
    await resumesAt(video, left);

    await button('Back').click();
    await pressListen(app);
    await app.getByText('Expand to keep watching').waitFor({ state: 'detached' });
  });

  test(`${os}: a plain file resumes where it was closed, also after a restart, and closes at its end`, async t => {
    const { app, page, button, watchButton, watch } = await openPhone(t, os);
    const video = app.getByTestId('videoModal').locator('video');
    await watch('The Long Way Home', 'Midnight on the threshing floor');
    await playsPast(video, 0.5);
    await seek(video, 120);
    await playsPast(video, 121);
    const left = await pause(video);
    await button('Exit full screen').click();
    await video.waitFor({ state: 'detached' });

    // The reload discards all that the page held in memory, so the position can only come from
    // what was stored.
    await page.reload();
    await watch('The Long Way Home', 'Midnight on the threshing floor');
    await resumesAt(video, left);
    await seek(video, -1);
    await video.waitFor({ state: 'detached' });
    await watchButton.waitFor();
  });
}

test('android: YouTube plays on the modal screen in landscape, and says when the network is gone', async t => {
  const { app, phone, button, pageOf, isLandscape, watch } = await openPhone(t, 'android');
  const video = pageOf('YouTube').locator('video');
  await watch('Kitchen Questions', 'Do I have to forgive my landlord?');
  await playsPast(video, 0.5);
  // Nothing has turned the phone here: opening the video has to do it, and closing it has to undo
  // it.
  await eventually(isLandscape, true);

  await phone('network', false);
  await app.getByText('The network connection is offline.').waitFor();
  await phone('network', true);
  await playsPast(video, 0.5);

  await button('Close').click();
  await app.getByTestId('videoModal').waitFor({ state: 'detached' });
  await eventually(isLandscape, false);
});

test("ios: YouTube obeys the app's controls, resumes, ends with Replay, and reports a video that can't be embedded", async t => {
  const { app, phone, button, pageOf, isLandscape, watchButton, watch } = await openPhone(t, 'ios');
  const video = pageOf('YouTube').locator('video');
  await watch('Kitchen Questions', 'Do I have to forgive my landlord?');
  await playsPast(video, 0.5);
  // Without the browser's own controls, the buttons pressed below can only be the app's.
  assert.equal(await video.getAttribute('controls'), null);

  // The controls fade while the video plays, but stay while it is paused.
  const first = await pause(video);
  // `isVisible` answers at once without waiting, so one of the two buttons has to be there before
  // the next line asks which.
  await button('Show controls').or(button('Hide controls')).waitFor();
  if (await button('Show controls').isVisible()) await button('Show controls').click();
  await button('Play').waitFor();
  await button('Skip forward 10 seconds').click();
  // The video is paused, so its time stands still: from 3.2 the skip has to land within a second
  // of 13.2. Playing on past `first + 11` then shows that it continues from there.
  await eventually(async () => Math.abs((await readMedia(video)).currentTime - first - 10) < 1, true);
  await phone('turn', true);
  await eventually(isLandscape, true);
  await phone('turn', false);
  await button('Play').click();
  await playsPast(video, first + 11);

  await button('Back').click();
  await eventually(async () => (await readMedia(video)).paused, true);
  const { currentTime: left } = await readMedia(video);
  await button('Close video').click();
  await watchButton.click();
  await resumesAt(video, left);

  await seek(video, -1);
  await button('Replay').click();
  // The seek has left the video a second before its end, so a time below 100 means that it has
  // started over.
  await eventually(async () => (await readMedia(video)).currentTime < 100, true);
  await playsPast(video, 1);

  await button('Back').click();
  await phone('back');
  await app.getByRole('button', { name: 'Why did God make mosquitoes?' }).click();
  await watchButton.click();
  await app.getByText('Video Unavailable').waitFor();
  await app.getByRole('button', { name: 'OK' }).click();
  await app.getByTestId('videoArea').waitFor({ state: 'detached' });
});
