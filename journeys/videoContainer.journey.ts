// A video that is a screen of its own.
import assert from 'node:assert/strict';
import { join } from 'node:path';
import { test } from 'node:test';
import { film, recordingsFolder } from '@/server/media/recordings';
import { eventually } from './support/expect';
import { expectPlaying, readMedia } from './support/media';
import type { Opened } from './support/open';
import { openLighthouse } from './support/savedPhone';

async function openVideo(app: Opened['app']) {
  await app.getByRole('tab', { name: 'More' }).click();
  await app.getByText('Our church', { exact: true }).click();
  await app.getByText('Sunday', { exact: true }).click();
  await app.getByText('A walk round the harbour').click();
}

test("a container's video plays inside its tab, seeks, and pauses when the tab is left", async context => {
  const { app, phone } = await openLighthouse(context);
  await openVideo(app);

  const picture = app.getByTestId('container-video');
  const video = picture.locator('video');
  const expectPaused = () => eventually(async () => (await readMedia(video)).paused, true);
  await expectPlaying(video);

  await app.getByRole('slider', { name: 'Video position' }).click();
  assert.ok((await expectPlaying(video)) > 100);
  await app.getByRole('button', { name: 'Pause', exact: true }).click();
  await expectPaused();
  await picture.click();
  await expectPlaying(video);

  // Only the full-size players let the screen turn.
  await phone('turn', true);
  assert.equal((await picture.boundingBox())?.width, 390);

  await app.getByRole('tab', { name: 'Home' }).click();
  await expectPaused();
  await app.getByRole('tab', { name: 'More' }).click();
  await app.getByRole('button', { name: 'Play', exact: true }).click();
  assert.ok((await expectPlaying(video)) > 100);
});

test('a video whose server sends no parts of it plays on after a seek, since it could only begin anew', async context => {
  const { app, page } = await openLighthouse(context);
  await page.route('**/*.mp4', route => route.fulfill({ path: join(recordingsFolder, film.file) }));
  await openVideo(app);
  const video = app.getByTestId('container-video').locator('video');
  await eventually(async () => (await readMedia(video)).currentTime > 3, true);
  await app.getByRole('slider', { name: 'Video position' }).click();
  const time = await expectPlaying(video);
  assert.ok(time > 3 && time < 100, `It is at ${time} s`);
});
