// End-to-end tests of the profile editor: a new member fills in their whole profile, and finds it after a restart.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Opened } from './support/open';
import { pickAndCropPicture, pressCamera, readJpegSize } from './support/pictures';
import { openLighthouse } from './support/savedPhone';
import { closeWelcome, enterCode, getLastCode, sendCodeTo, signIn } from './support/signIn';

function controlsOf({ app }: Opened) {
  const button = (name: string | RegExp) => app.getByRole('button', { name, exact: true });
  // "Edit Profile" and "Save" are there twice.
  const press = (name: string | RegExp) => button(name).last().click();
  const field = (name: string) => app.getByRole('textbox', { name, exact: true });
  async function confirmSaved() {
    const popup = app.getByRole('dialog', { name: 'Your details have been updated.' });
    await popup.getByRole('button', { name: 'OK' }).click();
    await popup.waitFor({ state: 'detached' });
  }
  return { button, press, field, confirmSaved };
}

test('register, verify, upload, edit, change the number, restart', async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone, server, context } = opened;
  const { button, press, field, confirmSaved } = controlsOf(opened);

  await press(/^Profile/);
  await app.getByText('Sign in to edit your profile').click();
  await signIn(opened, '202 555 0150');
  await field('FIRST NAME').fill('Ines');
  await field('LAST NAME').fill('Roth');
  await field('EMAIL ADDRESS').fill('ines@example.org');
  await press('CREATE YOUR ACCOUNT');
  await closeWelcome(opened);

  await press('Edit Profile');
  await app.getByText('Unverified').waitFor();
  // The panel's lists are fetched once they are on the screen.
  await page.getByRole('link', { name: 'Sign-in and services' }).click();
  const [verification] = await Promise.all([
    context.waitForEvent('page'),
    page.getByRole('list', { name: 'E-mails' }).getByRole('link').click(),
  ]);
  await verification.getByText('Your email address is verified').waitFor();
  await verification.close();
  await phone('background');
  await phone('foreground');
  await app.getByText('Verified', { exact: true }).waitFor();

  await pressCamera(app);
  await Promise.all([page.waitForResponse('**/storage/**'), pickAndCropPicture(opened)]);
  const member = [...server.world.identity.identities.values()].find(it => it.record.last_name === 'Roth');
  const [upload] = member!.uploads;
  assert.deepEqual(readJpegSize(upload!.bytes), { width: 800, height: 800 });

  // Jest runs without React Compiler, which can freeze the form library's state.
  await field('FIRST NAME').fill(' ');
  await field('FIRST NAME').blur();
  await app.getByText('Please fill in your first name.').waitFor();
  await field('FIRST NAME').fill('Inès ');
  await app.getByText('Please fill in your first name.').waitFor({ state: 'detached' });
  await phone('back');
  const unsavedChanges = app.getByText('You have unsaved changes to your profile');
  await unsavedChanges.waitFor();
  await press('Continue editing');
  // It keeps the focus until it has faded out.
  await unsavedChanges.waitFor({ state: 'detached' });

  await press('Mailing address');
  await field('STREET ADDRESS').fill('4 Quay');
  await press('Reset');
  assert.equal(await field('STREET ADDRESS').inputValue(), '');
  await field('STREET ADDRESS').fill('3 Quay Lane');
  await press('Country');
  await app.getByRole('radio', { name: 'Canada' }).click();
  // The keyboard goes on where it opened the sheet.
  await app.locator('[aria-label^="Country"]:focus').waitFor();
  await press('Save');
  await confirmSaved();

  await press('Birthdate');
  const dialog = app.getByRole('alertdialog', { name: 'Birthdate' });
  await dialog.getByLabel('Birthdate').fill('1900-01-01');
  assert.ok(await dialog.getByRole('button', { name: 'OK' }).isDisabled());
  await dialog.getByLabel('Birthdate').fill('1990-03-05');
  await dialog.getByRole('button', { name: 'OK' }).click();
  await confirmSaved();

  await press('Mobile number US 202 555 0150');
  await sendCodeTo(opened, '202 555 0151');
  await app.getByText('Resend code').click();
  await app.getByText("We've resent you a text message").waitFor();
  await enterCode(opened, getLastCode(opened));
  await button('Mobile number US 202 555 0151').waitFor();

  // The name has stayed unsaved through all of that.
  assert.deepEqual([await field('FIRST NAME').inputValue(), member!.record.first_name], ['Inès ', 'Ines']);
  await press('Save');
  await confirmSaved();
  await field('FIRST NAME').waitFor({ state: 'detached' });

  // On a fast machine the service may still be processing the picture.
  upload!.processedAt = Date.now();
  await phone('restart');
  await press(/^Profile/);
  await press('Edit Profile');
  assert.equal(await field('FIRST NAME').inputValue(), 'Inès');
  await app.getByText('Verified', { exact: true }).waitFor();
  await button('Mobile number US 202 555 0151').waitFor();
  await button('Birthdate 5 March 1990').waitFor();
  await app.locator(`img[src$="${upload!.id}.jpg"]`).last().waitFor();

  await phone('network', false);
  await app.getByText('Edit Profile (Offline)').waitFor();
  assert.equal(await field('FIRST NAME').isEditable(), false);
  await press('Mailing address');
  await app.getByText('Mailing address (Offline)').waitFor();
  assert.equal(await field('STREET ADDRESS').inputValue(), '3 Quay Lane');
  await button('Country CA').waitFor();
  assert.deepEqual(server.world.recorder.wrongCalls, []);
});

test('an iPhone behind UTC edits the birth date on a screen of its own', async t => {
  const opened = await openLighthouse(t, { timezoneId: 'America/Los_Angeles' });
  const { app, phone } = opened;
  const { button, press, confirmSaved } = controlsOf(opened);
  await phone('set', { os: 'ios' });
  await press(/^Profile/);
  await app.getByText('Sign in to edit your profile').click();
  await signIn(opened);
  await closeWelcome(opened);
  await press('Edit Profile');

  await press('Birthdate 12 May 1988');
  const picker = app.getByLabel('Birthdate', { exact: true });
  assert.equal(await picker.inputValue(), '1988-05-12');
  await picker.fill('2999-01-01');
  assert.ok(await button('Save').last().isDisabled());
  await picker.fill('1989-01-01');
  await press('Back');
  await press('Continue editing');
  await press('Save');
  await confirmSaved();
  await button('Birthdate 1 January 1989').waitFor();
});
