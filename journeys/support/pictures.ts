// Shared steps for changing a profile picture or cover photo.
import type { Opened } from './open';

type App = Opened['app'];

export const cropperIn = (app: App) => app.getByRole('dialog', { name: 'Crop picture' });

/** In the profile editor: presses the camera of the picture tab that is shown. */
export const pressCamera = (app: App) => app.getByRole('button', { name: 'Change picture' }).click();

/** After a press on the camera: chooses a demo picture, zooms and drags it, and confirms, which starts the upload. */
export async function pickAndCropPicture({ app, page }: Pick<Opened, 'app' | 'page'>): Promise<void> {
  await app.getByRole('button', { name: 'Choose from Library' }).click();
  await app.getByRole('button', { name: 'Harbour in summer' }).click();
  const cropper = cropperIn(app);
  const picture = cropper.getByRole('img', { name: 'Picture' });
  await picture.press('+');
  await picture.hover();
  await page.mouse.down();
  await picture.hover({ position: { x: 100, y: 200 } });
  await page.mouse.up();
  await cropper.getByRole('button', { name: 'Choose' }).click();
  await cropper.waitFor({ state: 'detached' });
}

/** The size in pixels that a JPEG file states in its frame header. */
export function readJpegSize(bytes: Uint8Array): { width: number; height: number } {
  const file = Buffer.from(bytes);
  const frameMarkers = [0xffc0, 0xffc1, 0xffc2];
  let offset = 2;
  while (!frameMarkers.includes(file.readUInt16BE(offset))) offset += 2 + file.readUInt16BE(offset + 2);
  return { width: file.readUInt16BE(offset + 7), height: file.readUInt16BE(offset + 5) };
}
