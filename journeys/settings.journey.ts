// End-to-end test of the settings: the announcement of dark mode, the church's settings, the list of churches, the
// app's facts and the deletion of a profile.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator } from 'playwright-core';
import {
  dismissDarkModeNews,
  meadowIn,
  openChurchList,
  openSettings,
  passFirstMinute,
} from './support/church';
import { expectText, readSettled } from './support/expect';
import { openInbox, rowOf } from './support/inbox';
import { openApp } from './support/open';
import { openLighthouse } from './support/savedPhone';
import { closeWelcome, signIn } from './support/signIn';

test('dark mode is announced until the popup is closed, and the profile cue waits for that', async t => {
  const opened = await openApp(t);
  const { app, page, phone } = opened;
  const popup = app.getByRole('heading', { name: 'New: Dark Mode' });
  const cue = app.getByText(/^Sign in to/);
  await passFirstMinute(opened);
  await app.getByRole('button', { name: 'GO TO SETTINGS' }).click();
  await expectText(page.getByRole('region', { name: 'Opened outside' }), 'The display settings');
  await phone('restart');
  await popup.waitFor();
  assert.equal(await cue.count(), 0);

  await dismissDarkModeNews(app);
  await cue.waitFor();
  await phone('restart');
  await openSettings(app);
  assert.equal(await popup.count(), 0);
});

/** Drags it to the left by that many points, with the mouse. */
async function drag(row: Locator, distance: number) {
  const page = row.page();
  const { x, y, width, height } = (await row.boundingBox())!;
  const [startX, middle] = [x + width * 0.7, y + height / 2];
  await page.mouse.move(startX, middle);
  await page.mouse.down();
  await page.mouse.move(startX - distance, middle, { steps: 8 });
  await page.mouse.up();
}

test('the settings change the inbox, the campus, the churches and the phone, and delete a profile', async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone } = opened;
  const press = (name: string) => app.getByRole('button', { name, exact: true }).click();
  /** Its name goes on with its value. */
  const pressRow = (title: string) => app.getByRole('button', { name: title }).click();
  const phoneFacts = page.getByRole('region', { name: 'What the app did to its phone' });

  await t.test('the inbox below the settings follows the chosen categories', async () => {
    await openInbox(app);
    await rowOf(app, 'Ice on Wharf Street').waitFor();
    assert.equal(await rowOf(app, 'Slipway tomorrow').count(), 0);
    await press('Settings icon');
    await pressRow('Notification categories');
    await app.getByRole('checkbox', { name: 'Slipway' }).click();
    await press('Done');
    await phone('back');
    await rowOf(app, 'Slipway tomorrow').waitFor();
  });

  await t.test('another campus brings its tabs, and a legal document opens over the settings', async () => {
    await press('Settings icon');
    await press('Privacy policy');
    await app.getByRole('heading', { name: 'Privacy Policy' }).waitFor();
    await press('Close');
    await pressRow('My Campus');
    await app.getByRole('radio', { name: 'Hillside' }).click();
    await press('DONE');
    await app.getByText('Service at Hillside').waitFor();
  });

  await t.test('a church is added, left for another, and swiped out of the list', async () => {
    await openChurchList(app);
    await press('Add a church');
    await app.getByLabel('Church keyword').fill('meadow');
    await press('Continue');
    await press('Connect');
    await meadowIn(app).waitFor();
    await openChurchList(app);
    await app.getByRole('radio', { name: 'Lighthouse Church' }).click();
    await app.getByText('Service at Hillside').waitFor();

    await openChurchList(app);
    const meadow = app.getByRole('radio', { name: 'Meadow Church' });
    const lighthouse = app.getByRole('radio', { name: 'Lighthouse Church', checked: true });
    // Until the screen has slid in, a drag misses the rows.
    const { x: left } = (await readSettled(() => lighthouse.boundingBox()))!;
    await drag(lighthouse, 100);
    assert.equal((await lighthouse.boundingBox())!.x, left);
    await drag(meadow, 100);
    await press('Delete Meadow Church');
    await meadow.waitFor({ state: 'detached' });
    await lighthouse.waitFor();
  });

  await t.test('the facts about the app are copied', async () => {
    await phone('back');
    await app.getByRole('link', { name: 'About this app' }).click();
    await app.getByText('Location Services').waitFor();
    await press('Copy Information');
    await expectText(app.getByRole('status'), /^Your app data has been copied/);
    await expectText(phoneFacts, /clipboard\.setString\("Device UUID : [^"]*Location Services : \w+\\n"\)/);
  });

  await t.test('the screen stays on, also after a restart', async () => {
    await phone('restart');
    await app.getByRole('tab', { name: 'More' }).click();
    for (const row of ['Our church', 'Your app', 'Settings']) {
      await app.getByRole('button').getByText(row, { exact: true }).click();
    }
    await app.getByRole('switch', { name: 'Keep Awake' }).click();
    await expectText(phoneFacts, 'stays on');
    await phone('restart');
    await app.getByRole('tab', { name: 'Home' }).click();
    await expectText(phoneFacts, 'stays on');
  });

  await t.test('the number of a deleted profile has to register again', async () => {
    const firstName = app.getByRole('textbox', { name: 'FIRST NAME' });
    const beginRegistration = async () => {
      await openSettings(app);
      await press('Sign in or Register');
      await signIn(opened, '202 555 0150');
      await firstName.focus();
    };
    await beginRegistration();
    for (const text of ['Ines', 'Roth', 'ines@example.org']) {
      await page.keyboard.type(text);
      await page.keyboard.press('Enter');
    }
    await closeWelcome(opened);
    await press('Delete profile');
    await press('CONTINUE TO PROFILE DELETION');
    await press('Confirm profile deletion');
    await app.getByText('Your profile has been successfully deleted').waitFor();
    await app.getByRole('tab', { name: 'Home', selected: true }).waitFor();
    await beginRegistration();
  });
});
