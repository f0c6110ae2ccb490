// A video that is a screen of its own.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { connectToLighthouse } from './support/church';
import { openApp } from './support/open';

test("a container's video plays inside its tab, seeks, and pauses when the tab is left", async context => {
  const { app, page, phone } = await openApp(context);
  await connectToLighthouse({ app, phone });
  await app.getByRole('tab', { name: 'Our church' }).click();
  await app.getByText('Sunday', { exact: true }).click();
  await app.getByText('A walk round the harbour').click();

  const frame = page.frames().find(it => it.url().endsWith('/app'))!;
  const untilVideo = (condition: string) =>
    frame.waitForFunction(`(video => video && ${condition})(document.querySelector('video'))`);
  await untilVideo('video.currentTime > 0.5 && !video.muted');

  await app.getByRole('slider', { name: 'Video position' }).click();
  await untilVideo('video.currentTime > 100 && !video.paused');
  await app.getByRole('button', { name: 'Pause', exact: true }).click();
  await untilVideo('video.paused');
  await app.getByTestId('container-video').click();
  await untilVideo('!video.paused');

  // Only the full-size players let the screen turn.
  await phone('turn', true);
  assert.equal(await frame.evaluate('innerWidth'), 390);

  await app.getByRole('tab', { name: 'Home' }).click();
  await untilVideo('video.paused');
  await app.getByRole('tab', { name: 'Our church' }).click();
  await app.getByRole('button', { name: 'Play', exact: true }).click();
  await untilVideo('video.currentTime > 100 && !video.paused');
});
