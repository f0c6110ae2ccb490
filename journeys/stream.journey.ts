// End-to-end tests of the in-tab player with the streaming service, checked on the video element itself.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator } from 'playwright-core';
import { eventually } from './support/expect';
import { expectPlaying, openTalk, readMedia } from './support/media';
import type { Opened } from './support/open';
import { openLighthouse } from './support/savedPhone';

/** A control that fades away may be gone between its search and the press. */
const pressIfThere = (control: Locator) =>
  control.evaluateAll(([found]: HTMLElement[]) => {
    if (!found?.isConnected) return false;
    found.click();
    return true;
  });

function createSteps({ app }: Opened) {
  const video = app.locator('video');
  const player = app.getByTestId('videoPlayer');
  const button = (name: string | RegExp) => app.getByRole('button', { name }).first();
  return {
    video,
    player,
    button,
    read: () => readMedia(video),
    /**
     * The controls fade two seconds into playback, which a busy machine may need for one press. So each look for a
     * control presses it, too.
     */
    async pressControl(name: string | RegExp) {
      const control = player.getByRole('button', { name, exact: true });
      await eventually(async () => {
        const isPressed = await pressIfThere(control);
        if (!isPressed) await pressIfThere(button('Show controls'));
        return isPressed;
      }, true);
    },
    isLandscape: () => player.evaluate(({ clientWidth, clientHeight }) => clientWidth > clientHeight),
  };
}

test('a recording plays through a turn and in the mini player, and resumes where it was closed', async t => {
  const opened = await openLighthouse(t);
  const { app, phone } = opened;
  const { video, player, button, read, pressControl, isLandscape } = createSteps(opened);
  await openTalk(app, 'Room at the Table', 'Five yoke of oxen');
  await button('Watch').click();
  await expectPlaying(video);
  await player.getByText(/Three people can’t come to supper/).waitFor();
  await player.getByText('A seating plan').waitFor();
  const element = await video.elementHandle();

  for (const isTurned of [true, false]) {
    await phone('turn', isTurned);
    await eventually(isLandscape, isTurned);
    await expectPlaying(video);
  }
  await pressControl('Skip forward 10 seconds');
  await pressControl('Minimize video');
  await app.getByRole('tab', { name: 'Home' }).click();
  await expectPlaying(video);
  assert.ok(await element!.evaluate(({ isConnected }) => isConnected), 'The video was mounted anew');
  const row = (await player.boundingBox())!;
  const tab = (await app.getByRole('tab', { name: 'Home' }).boundingBox())!;
  assert.ok(Math.abs(row.y + row.height - tab.y) < 2, 'The row does not lie on the tab bar');

  await phone('network', false);
  const play = player.getByRole('button', { name: 'Play video' });
  await play.waitFor();
  await phone('network', true);
  await play.click();
  await expectPlaying(video);

  await button('Pause video').click();
  await eventually(async () => (await read()).paused, true);
  const { currentTime: time } = await read();
  assert.ok(time > 10);
  await button('Close video').click();
  await video.waitFor({ state: 'detached' });
  await app.getByRole('tab', { name: 'Talks' }).click();
  await app.getByText(/^(?!0:0)\d:\d\d \/ 4:00$/).waitFor();

  await button('Watch').click();
  await expectPlaying(video);
  // The played range tells where it resumed, however late this check runs.
  const startedAt = await video.evaluate(({ played }: HTMLVideoElement) => played.start(0));
  assert.ok(Math.abs(startedAt - time) < 1.5, `Closed at ${time} s, resumed at ${startedAt} s`);

  // Leaving Android's full-screen player turns the app upright, although the phone is still held sideways.
  await phone('turn', true);
  await app.locator('[popover]').getByRole('button', { name: 'Exit full screen' }).click();
  await eventually(isLandscape, false);
  await expectPlaying(video);
});

test('a film that can not load says so, plays once the network is back, and resumes at another "Watch"', async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone } = opened;
  const { video, player, button, read, pressControl } = createSteps(opened);
  const tryAgain = player.getByRole('button', { name: 'TRY AGAIN' });
  await openTalk(app, 'Room at the Table', 'Five yoke of oxen');
  await phone('network', false);
  await button('Watch').click();
  await tryAgain.click();
  await tryAgain.waitFor();
  await phone('network', true);
  await expectPlaying(video);

  await pressControl('Minimize video');
  await button('Pause video').click();
  await eventually(async () => (await read()).paused, true);
  await button('Watch').click();
  await expectPlaying(video);

  await pressControl('Minimize video');
  await button('Close video').click();
  await page.route('**/index.m3u8', route => route.abort());
  await button('Watch').click();
  await tryAgain.waitFor();
  await page.unroute('**/index.m3u8');
  await tryAgain.click();
  await expectPlaying(video);

  await page.route('**/*.m4s', route => route.fulfill({ status: 404 }));
  await video.evaluate((element: HTMLVideoElement) => {
    element.currentTime = 120;
  });
  await tryAgain.waitFor();
  await page.unroute('**/*.m4s');
  await tryAgain.click();
  assert.ok((await expectPlaying(video)) >= 120);
});

test('a live stream can be rewound and caught up with, plays on over a PDF, and gives way to a playlist', async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone } = opened;
  const { video, player, button, read, pressControl } = createSteps(opened);
  await app.getByRole('tab', { name: 'More' }).click();
  for (const name of ['Our church', /^Sunday/, 'Sunday, live', 'Watch']) await button(name).click();
  await expectPlaying(video);
  const { currentTime: edge } = await read();
  assert.ok(edge > 60, `The stream started at ${edge} s`);
  await pressControl('Live');

  const knob = player.getByRole('slider', { name: 'Video position' });
  const { x, y, height } = (await knob.boundingBox())!;
  await page.mouse.move(x + 10, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x - 200, y + height / 2, { steps: 4 });
  await page.mouse.up();
  await eventually(async () => (await read()).currentTime < edge - 10, true);
  await expectPlaying(video);
  await pressControl(/^-\d:\d\d, back to live$/);
  await eventually(async () => (await read()).currentTime >= edge, true);
  await pressControl('Live');

  await player.getByRole('button', { name: 'The yellow form, to print' }).click();
  const sheet = player.getByRole('dialog', { name: 'PDF' });
  await sheet.locator('canvas').first().waitFor();
  await expectPlaying(video);
  await phone('back');
  await button('Close video').waitFor();
  await phone('back');

  for (const name of ['Three songs from last Sunday', 'Watch']) await button(name).click();
  await player.getByText('IN THIS PLAYLIST').waitFor();
  assert.equal(await sheet.count(), 0);
  await expectPlaying(video);
  const { currentSrc } = await read();
  await player.getByText('3/3').click();
  await player.getByText('On the way out').waitFor();
  await expectPlaying(video);
  assert.notEqual((await read()).currentSrc, currentSrc);
});

test("the player's chunk can be tried again, and a talk's notes and blanks are the same wherever it is open", async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone } = opened;
  const { video, player, button } = createSteps(opened);
  await page.route('**/VideoPlayerScreen-*.js', route => route.abort());
  await phone('restart');
  await openTalk(app, 'Room at the Table', 'The brother who stayed in the yard');
  await button('Watch').click();
  const message = app.getByText('No internet connection');
  await message.waitFor();
  await page.unroute('**/VideoPlayerScreen-*.js');
  await phone('back');
  await message.waitFor({ state: 'detached' });
  await button('Watch').click();
  await expectPlaying(video);

  const blanks = 'iframe[title="Fill in the blank"]';
  await player.locator(blanks).scrollIntoViewIfNeeded();
  await player.frameLocator(blanks).getByRole('button', { name: 'Blank 1: empty' }).click();
  await player.frameLocator(blanks).getByRole('textbox').pressSequentially('twice');
  await phone('back');
  await button('Close video').waitFor();
  const blankOnPage = (name: string) =>
    app.locator(blanks).filter({ visible: true }).contentFrame().getByRole('button', { name });
  await blankOnPage('Blank 1: twice').waitFor();

  await app.getByRole('tab', { name: 'Home' }).click();
  const card = app.getByTestId('homeCards').getByText('The brother who stayed in the yard');
  await card.first().click();
  const note = app.getByRole('textbox', { name: 'Notes' }).filter({ visible: true });
  await note.fill('From Home');
  await blankOnPage('Blank 2: empty').click();
  await page.keyboard.type('yard');
  await app.getByRole('tab', { name: 'Talks' }).click();
  await blankOnPage('Blank 2: yard').waitFor();
  assert.equal(await note.inputValue(), 'From Home');

  // Only looked at.
  await blankOnPage('Blank 2: yard').click();
  await page.keyboard.press('Enter');
  await app.getByRole('tab', { name: 'Home' }).click();
  await blankOnPage('Blank 2: yard').waitFor();
  await blankOnPage('Blank 1: twice').waitFor();
});
