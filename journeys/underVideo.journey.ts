// End-to-end test of the in-tab video's controls and of what lies under it: links, notes and a playlist.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { eventually, expectText } from './support/expect';
import { expectPlaying, readMedia } from './support/media';
import { openLighthouse } from './support/savedPhone';

test('under a video, a PDF rises in a sheet, a note reaches the item, and a playlist changes its entry', async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone } = opened;
  const button = (name: string | RegExp) => app.getByRole('button', { name });
  const under = app.getByTestId(/^video-player-/);
  const video = app.locator('video');

  await app.getByRole('tab', { name: 'More' }).click();
  for (const name of ['Our church', /^Sunday/, 'Sunday, live', 'Watch']) await button(name).first().click();

  const knob = app.getByRole('slider', { name: 'Video position' });
  await knob.waitFor();
  await under.getByRole('button', { name: 'The yellow form' }).click();
  const sheet = app.getByRole('dialog', { name: 'PDF' });
  await sheet.getByRole('region', { name: /^Page 1 of/ }).waitFor();
  const { y, height } = (await video.boundingBox())!;
  await eventually(async () => Math.round((await sheet.boundingBox())!.y), Math.round(y + height));
  await expectPlaying(video);
  await sheet.getByRole('button', { name: 'Close' }).click();
  await sheet.waitFor({ state: 'detached' });

  const note = 'Bring the yellow form';
  await under.getByRole('textbox', { name: 'Notes' }).fill(note);
  await phone('back');
  await under.waitFor({ state: 'detached' });
  await eventually(() => app.getByRole('textbox', { name: 'Notes' }).inputValue(), note);

  await phone('back');
  for (const name of ['Three songs from last Sunday', 'Watch']) await button(name).first().click();
  await expectText(button('1/3'), 'Playing Now');
  await knob.waitFor();
  const firstStream = await video.getAttribute('src');
  await button('3/3').click();
  await under.getByRole('heading', { name: 'The Day Thou Gavest' }).waitFor();
  await expectText(button('3/3'), 'Playing Now');
  await eventually(
    async () => (await app.getByTestId('playlistStrip').evaluate(it => it.scrollLeft)) > 0,
    true,
  );
  await knob.waitFor();
  assert.notEqual(await video.getAttribute('src'), firstStream);

  // The film is four minutes long, so half of the bar is two minutes.
  await knob.hover();
  const [from, bar] = [(await knob.boundingBox())!, (await app.getByTestId('video-seek-bar').boundingBox())!];
  await page.mouse.down();
  await page.mouse.move(bar.x + bar.width / 2, from.y, { steps: 4 });
  await expectText(app.getByTestId('video-seek-time'), /^(1:5|2:0)\d$/);
  await page.mouse.up();
  await eventually(async () => (await readMedia(video)).currentTime > 110, true);
  await expectPlaying(video);
});
