// End-to-end test of audio outside the app's own screens: the lock screen, a call, a restart, a broken file and
// a change of church.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { meadowIn } from './support/church';
import { eventually, expectText } from './support/expect';
import { expectPlaying, openTalk, pressListen, readMedia } from './support/media';
import { openLighthouse } from './support/savedPhone';

const talk = 'The brother who stayed in the yard';

test('a talk plays on in the background, obeys the lock screen and resumes after a restart', async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone } = opened;
  const audio = app.locator('audio');
  const player = app.getByTestId('audioPlayer');
  const lockScreen = page.getByRole('region', { name: 'Lock screen' });
  const control = (name: string) => lockScreen.getByRole('button', { name, exact: true });
  const read = () => readMedia(audio);
  const expectSecond = (second: number) =>
    eventually(async () => Math.round((await read()).currentTime), second);
  const goTo = async (second: number) => {
    await lockScreen.getByLabel('Position in seconds').fill(String(second));
    await control('Go there').click();
  };
  const listen = async () => {
    await openTalk(app, 'Room at the Table', talk);
    await pressListen(app);
  };

  await listen();
  await player.getByRole('button', { name: 'Speed 1x' }).click();

  await t.test('in the background the sound goes on, and the lock screen shows it', async () => {
    await expectPlaying(audio);
    await phone('background');
    await expectPlaying(audio);
    await expectText(lockScreen, talk, /Playing, \d:\d\d of \d:\d\d/);
    await lockScreen.getByRole('img', { name: 'Artwork' }).waitFor();
    assert.equal(await audio.evaluate(() => navigator.mediaSession.metadata?.title), talk);
    assert.equal(await control('Play').isDisabled(), true);
  });

  await t.test('its controls pause, seek, skip and play, and a call pauses', async () => {
    await control('Pause').click();
    await expectText(lockScreen, 'Paused');
    await goTo(100);
    await expectSecond(100);
    await control('Skip forward 30 s').click();
    await expectSecond(130);
    await control('Skip back 10 s').click();
    await expectSecond(120);
    await expectText(lockScreen, 'Paused, 2:00');
    await control('Play').click();
    await expectPlaying(audio);

    await control('Incoming call').click();
    await expectText(lockScreen, 'Paused');
    assert.equal((await read()).paused, true);
    await control('Play').click();
    await expectPlaying(audio);
  });

  await t.test('after a restart and a failed attempt it resumes where it was, at its speed', async () => {
    await control('Pause').click();
    await expectText(lockScreen, 'Paused');
    const { currentTime: left } = await read();
    await phone('restart');
    await expectText(lockScreen, 'Nothing is playing.');

    const failing = page.getByRole('switch', { name: 'Media files fail' });
    await failing.check();
    await listen();
    await expectText(app.getByRole('alertdialog'), 'Unable to play audio');
    await app.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
    await player.waitFor({ state: 'detached' });
    await failing.uncheck();

    await pressListen(app);
    await expectPlaying(audio);
    // The played ranges tell where it resumed, however late this check runs.
    const getResumedAt = ({ played }: HTMLAudioElement) => played.start(played.length - 1);
    await eventually(async () => Math.abs((await audio.evaluate(getResumedAt)) - left) < 1, true);
    assert.equal((await read()).playbackRate, 1.5);
  });

  await t.test('at its end the player closes, and the next play starts from the beginning', async () => {
    await goTo((await audio.evaluate(({ duration }: HTMLAudioElement) => duration)) - 1);
    await expectText(lockScreen, 'Nothing is playing.');
    await player.waitFor({ state: 'detached' });
    await pressListen(app);
    assert.ok((await expectPlaying(audio)) < 100);
  });

  await t.test('a change of church ends the playback', async () => {
    await phone('link', 'app://meadow');
    await app.getByRole('button', { name: /switch|continue/i }).click();
    await app.getByRole('button', { name: 'Yes, it is' }).click();
    await meadowIn(app).waitFor();
    await expectText(lockScreen, 'Nothing is playing.');
    assert.equal((await read()).paused, true);
  });
});
