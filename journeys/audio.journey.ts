// End-to-end tests of listening: the player's controls, the mini player, resuming, and a download played offline.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { eventually, expectText } from './support/expect';
import { expectPlaying, openTalk, pressListen, readMedia } from './support/media';
import type { Opened } from './support/open';
import { openLighthouse } from './support/savedPhone';
import { signIn } from './support/signIn';

const series = 'Room at the Table';
const talk = 'The brother who stayed in the yard';

function findParts({ app, page }: Opened) {
  const audio = app.locator('audio');
  const player = app.getByTestId('audioPlayer');
  const slider = player.getByRole('slider', { name: 'Position' });
  const readTime = async () => (await readMedia(audio)).currentTime;
  return {
    audio,
    player,
    slider,
    readTime,
    miniPlayer: app.getByTestId('audioMiniPlayer'),
    press: (name: string) => player.getByRole('button', { name, exact: true }).click(),
    /** Drags the seek bar's thumb to the middle, and waits for the audio to follow. */
    async dragToMiddle() {
      await slider.hover({ position: { x: 10, y: 22 } });
      const { x, y, width, height } = (await slider.boundingBox())!;
      await page.mouse.down();
      await page.mouse.move(x + width / 2, y + height / 2, { steps: 4 });
      await player.getByTestId('seekBadge').waitFor();
      await page.mouse.up();
      const duration = await audio.evaluate((element: HTMLAudioElement) => element.duration);
      await eventually(async () => Math.abs((await readTime()) - duration / 2) < 15, true);
    },
  };
}

test('a talk is skipped, dragged and sped up, plays on in the mini player, and resumes after a restart', async t => {
  const opened = await openLighthouse(t);
  const { app, phone } = opened;
  const { audio, player, miniPlayer, slider, press, readTime, dragToMiddle } = findParts(opened);
  await openTalk(app, series, talk);
  await pressListen(app);
  await expectText(player, talk);
  await expectPlaying(audio);

  // Paused, so that the times are exact also on a busy machine.
  await press('Pause');
  await eventually(async () => (await readMedia(audio)).paused, true);
  await press('Forward 30 seconds');
  await slider.press('Home');
  await eventually(readTime, 0);
  await press('Forward 30 seconds');
  await eventually(readTime, 30);
  await press('Back 10 seconds');
  await eventually(readTime, 20);
  await slider.press('ArrowRight');
  await eventually(readTime, 25);
  await expectText(player, '0:25');
  await dragToMiddle();
  await press('Play');
  await expectPlaying(audio);
  await press('Speed 1x');
  await eventually(async () => (await readMedia(audio)).playbackRate, 1.5);

  await press('Minimize player');
  await player.waitFor({ state: 'detached' });
  await app.getByRole('tab', { name: 'Events' }).click();
  await expectText(miniPlayer, talk);
  await expectPlaying(audio);
  await miniPlayer.getByRole('button', { name: talk }).click();
  await player.getByRole('button', { name: 'Speed 1.5x' }).waitFor();
  await phone('back');
  await player.waitFor({ state: 'detached' });
  await miniPlayer.getByRole('button', { name: 'Pause' }).click();
  await miniPlayer.getByRole('button', { name: 'Play', exact: true }).waitFor();
  const pausedAt = await readTime();

  await phone('restart');
  await openTalk(app, series, talk);
  await pressListen(app);
  await player.waitFor();
  await eventually(() => audio.evaluate((element: HTMLAudioElement) => element.currentTime > 60), true);
  await expectPlaying(audio);
  const resumedAt = await audio.evaluate(({ played }: HTMLAudioElement) => played.start(played.length - 1));
  assert.ok(Math.abs(resumedAt - pausedAt) < 5, `paused at ${pausedAt}, resumed at ${resumedAt}`);
  assert.equal((await readMedia(audio)).playbackRate, 1.5);

  // The end of the talk closes both players.
  await slider.press('End');
  await player.waitFor({ state: 'detached' });
  await miniPlayer.waitFor({ state: 'detached' });
  await app.getByRole('tab', { name: 'Home' }).click();
});

test('a download starts by itself after the sign-in, and plays and seeks offline after a restart, until it is deleted', async t => {
  const opened = await openLighthouse(t);
  const { app, phone } = opened;
  const { audio, miniPlayer, press, dragToMiddle } = findParts(opened);
  const button = (name: string) => app.getByRole('button', { name, exact: true });
  await openTalk(app, series, talk);
  await pressListen(app);

  await press('Download');
  await button('Sign in to download this audio file').click();
  await signIn(opened, '202 555 0102');
  await button('Agree and continue').click();
  await app.getByText('View your downloads').last().waitFor();
  // Accepting the terms has closed the player too.
  await miniPlayer.getByRole('button', { name: talk }).click();
  await button('Downloaded').waitFor();

  await phone('network', false);
  await phone('restart');
  await openTalk(app, series, 'A seating plan');
  await pressListen(app);
  await app.getByText('Please check the network and try again.').waitFor();
  await phone('back');
  await app.getByRole('button', { name: talk }).first().click();
  await pressListen(app);
  await expectPlaying(audio);
  assert.match((await readMedia(audio)).currentSrc, /^blob:/);
  await dragToMiddle();
  await expectPlaying(audio);

  await press('Downloaded');
  const list = app.getByTestId('downloadsScreen');
  await expectText(list, talk, /\d [KM]B/);
  await button(`Delete ${talk}`).click();
  await app.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await list.waitFor({ state: 'detached' });
  await miniPlayer.getByRole('button', { name: talk }).click();
  await button('Download').waitFor();
});

test("refused autoplay is a pause, and the sound and the tabs outlast a player that can't be loaded", async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone } = opened;
  const { audio, player, miniPlayer, press, readTime } = findParts(opened);
  await openTalk(app, series, talk);
  await audio.evaluate((element: HTMLAudioElement) => {
    element.play = () => {
      Reflect.deleteProperty(element, 'play');
      return Promise.reject(new DOMException('No user gesture', 'NotAllowedError'));
    };
  });
  await pressListen(app);
  await expectText(player, /-[1-9]:\d\d/);
  await press('Forward 30 seconds');
  await eventually(readTime, 30);
  await press('Play');
  await expectPlaying(audio);

  await page.route('**/AudioPlayer-*.js', route => route.abort());
  await phone('restart');
  await openTalk(app, series, talk);
  await pressListen(app);
  await app.getByRole('button', { name: 'OK', exact: true }).click();
  await app.getByRole('tab', { name: 'Events' }).click();
  await expectText(miniPlayer, talk);
  await expectPlaying(audio);
});
