// End-to-end test of changing the profile picture and the cover photo, with the real picker and cropper.
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';
import type { Locator } from 'playwright-core';
import { eventually } from './support/expect';
import { cropperIn, pickAndCropPicture, pressCamera, readJpegSize } from './support/pictures';
import { pressPassing } from './support/press';
import { openLighthouse } from './support/savedPhone';
import { closeWelcome, signIn } from './support/signIn';

/** A landscape JPEG whose EXIF data says that it is a portrait, as a phone's camera writes it. */
function createSidewaysPhoto() {
  const jpeg = readFileSync('server/pictures/lighthouse/merrin-light/nat.jpg');
  const orientation6 = 'ffe100224578696600004d4d002a00000008000101120003000000010006000000000000';
  return Buffer.concat([jpeg.subarray(0, 2), Buffer.from(orientation6, 'hex'), jpeg.subarray(2)]);
}

async function isPortrait(picture: Locator) {
  const { width, height } = (await picture.boundingBox())!;
  return height > width;
}

test('a member changes both pictures, and a cancelled or failed try changes nothing', async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone, server } = opened;
  const press = (name: string | RegExp) => app.getByRole('button', { name, exact: true }).last().click();
  const localCopies = app.locator('img[src^="blob:"]');
  const oldCover = app.locator('img[src*="harbour-morning"]').last();
  const getUploads = () => [...server.world.identity.identities.values()].flatMap(({ uploads }) => uploads);
  async function chooseFile(buffer: Buffer) {
    await pressCamera(app);
    await press('Choose from Library');
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press('From this computer')]);
    await chooser.setFiles({ name: 'photo.jpg', mimeType: 'image/jpeg', buffer });
  }

  await press(/^Profile/);
  await app.getByText('Sign in to edit your profile').click();
  await signIn(opened);
  await closeWelcome(opened);
  await press('Edit Profile');

  await pressCamera(app);
  await pickAndCropPicture(opened);
  const avatar = app.locator(`img[src="${await localCopies.last().getAttribute('src')}"]`).last();

  // The back key closes the sheet alone, and then the cropper alone.
  await pressCamera(app);
  const sheet = app.getByRole('alertdialog', { name: 'Select Profile Picture' });
  await sheet.waitFor();
  await phone('back');
  await sheet.waitFor({ state: 'detached' });
  await pressCamera(app);
  await press('Take Photo');
  await page.getByRole('button', { name: 'Allow', exact: true }).click();
  await cropperIn(app).waitFor();
  await phone('back');
  await cropperIn(app).waitFor({ state: 'detached' });
  await avatar.waitFor();

  await app.getByRole('tab', { name: 'COVER PHOTO' }).click();
  const failure = app.getByText('Uploading Cover Photo failed. Please try again.');
  const closeFailure = () => pressPassing(app.getByRole('button', { name: 'Close', exact: true }).last());
  await chooseFile(Buffer.from('Not a picture'));
  await failure.waitFor();
  await closeFailure();
  await failure.waitFor({ state: 'hidden' });

  await page.getByLabel('Uploads are refused').click();
  await pressCamera(app);
  await pickAndCropPicture(opened);
  await failure.waitFor();
  await closeFailure();
  await oldCover.waitFor();
  await page.getByLabel('Uploads are refused').click();

  await chooseFile(createSidewaysPhoto());
  assert.ok(await isPortrait(cropperIn(app).locator('img')));
  await press('Choose');
  await eventually(
    async () => getUploads().map(({ kind, bytes }) => ({ kind, ...readJpegSize(bytes) })),
    [
      { kind: 'avatar', width: 800, height: 800 },
      { kind: 'wallpaper', width: 2000, height: 826 },
    ],
  );

  await eventually(async () => getUploads().every(({ processedAt }) => processedAt < Date.now()), true);
  await phone('restart');
  const [storedAvatar, storedCover] = getUploads().map(({ id }) =>
    app.locator(`img[src$="${id}.jpg"]`).last(),
  );
  await storedAvatar!.waitFor();
  await press(/^Profile/);
  await storedCover!.waitFor();
});
