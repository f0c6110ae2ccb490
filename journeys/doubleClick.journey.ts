// End-to-end test of double clicks whose first click has shown something else below the pointer.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as pause } from 'node:timers/promises';
import type { Locator } from 'playwright-core';
import { NAVIGATION_THROTTLE_WAIT } from '@/app/design/buttons/throttleNavigate';
import { eventually } from './support/expect';
import { openTalk, readMedia } from './support/media';
import { openLighthouse } from './support/savedPhone';
import { closeWelcome, signIn } from './support/signIn';

/** With the second click as soon as the first one has shown `next`. */
async function doubleClick(control: Locator, next: Locator): Promise<void> {
  const { mouse } = control.page();
  await control.scrollIntoViewIfNeeded();
  const { x, y, width, height } = (await control.boundingBox())!;
  await mouse.click(x + width / 2, y + height / 2);
  await next.waitFor();
  await mouse.down({ clickCount: 2 });
  await mouse.up({ clickCount: 2 });
}

test('a double click pauses a video, and presses nothing in a screen or button that has just appeared', async t => {
  const opened = await openLighthouse(t);
  const { app, phone } = opened;
  const button = (name: string | RegExp) => app.getByRole('button', { name, exact: true });
  const number = app.getByRole('textbox', { name: 'Mobile number' });

  await openTalk(app, 'Room at the Table', 'Five yoke of oxen');
  await button('Watch').first().click();
  const video = app.locator('video');
  // The controls are there for the first two seconds.
  await eventually(async () => (await readMedia(video)).currentTime > 3, true);
  await button('Pause').waitFor({ state: 'detached' });
  await doubleClick(button('Show controls'), button('Pause'));
  await eventually(async () => (await readMedia(video)).paused, true);

  await phone('restart');
  await app.getByRole('tab', { name: 'Join in' }).click();
  await app.getByText('My turns on the rota').click();
  await doubleClick(button(/^sign in to access/i), number);
  // A field that loses the focus complains when it is empty.
  await number.and(app.locator(':focus')).waitFor();
  await signIn(opened);

  await app.getByRole('tab', { name: 'Home' }).click();
  await button('Profile').click();
  await closeWelcome(opened);
  await button('Settings icon').click();
  await doubleClick(button('Sign out'), button('Sign in or Register'));
  await pause(NAVIGATION_THROTTLE_WAIT);
  assert.equal(await number.count(), 0);
});
