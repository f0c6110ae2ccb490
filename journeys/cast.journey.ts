// End-to-end test of playing on other devices: casting to the panel's television and back, and AirPlay.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { eventually, expectText } from './support/expect';
import { expectPlaying, openTalk, pressListen, readMedia } from './support/media';
import { openLighthouse } from './support/savedPhone';

const talk = 'The brother who stayed in the yard';

test('a talk moves to the television and back, and to an AirPlay speaker', async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone } = opened;
  const speaker = app.locator('audio');
  const television = page.locator('#television');
  const screen = page.getByRole('region', { name: 'Television' });
  // The panel's lists are fetched once they are on the screen.
  await page.getByRole('link', { name: 'Reports' }).click();
  const events = page.getByRole('list', { name: 'Events' });
  const press = (name: string | RegExp) => app.getByRole('button', { name, exact: true }).last().click();
  const isSilent = async (media: typeof speaker) => (await readMedia(media)).paused;
  async function choose(button: RegExp, device: string) {
    await press(button);
    await page.getByRole('dialog').getByRole('button', { name: device }).click();
  }

  await openTalk(app, 'Room at the Table', talk);
  await pressListen(app);
  await expectPlaying(speaker);

  await t.test('the television takes over at the same second and speed', async () => {
    await press('Forward 30 seconds');
    await press('Speed 1x');
    await eventually(async () => (await readMedia(speaker)).currentTime > 30, true);
    const { currentTime } = await readMedia(speaker);
    await choose(/^Cast/, 'Living room');

    assert.ok((await expectPlaying(television)) >= currentTime);
    await eventually(() => isSilent(speaker), true);
    await expectText(screen, talk, 'Playing', '1.5x');
    await expectText(events, 'AudioGoogleCastStarted');
  });

  await t.test('paused and disconnected, the phone is paused there', async () => {
    await press('Pause');
    await expectText(screen, 'Paused');
    const { currentTime } = await readMedia(television);
    await choose(/^Cast/, 'Disconnect');

    await eventually(
      async () => {
        const now = await readMedia(speaker);
        return { isThere: Math.abs(now.currentTime - currentTime) < 1, paused: now.paused };
      },
      { isThere: true, paused: true },
    );
    await expectText(screen, 'Not connected');
    await press('Play');
    assert.ok((await expectPlaying(speaker)) >= currentTime);
  });

  for (const os of ['android', 'ios'] as const) {
    await t.test(`restarted as ${os}, the app finds the television playing and controls it`, async () => {
      await phone('cast', true);
      await expectPlaying(television);
      await phone('set', { os });

      await press('Pause');
      await eventually(() => isSilent(television), true);
      await press('Play');
      await expectPlaying(television);
      assert.ok(await isSilent(speaker));
    });
  }

  await t.test('an iPhone reports the change to an AirPlay speaker', async () => {
    await phone('cast', false);
    await expectPlaying(speaker);
    if (!(await app.getByRole('button', { name: 'Minimize player' }).isVisible()))
      await press(/^Open player/);
    await choose(/^AirPlay/, 'Kitchen speaker');
    await expectText(events, 'AudioAirPlayStarted');
  });
});
