// Steps on a phone whose app is bundled with one church's content.
import type { TestContext } from 'node:test';
import { dismissDarkModeNews } from './church';
import { eventually } from './expect';
import { type Opened, openApp } from './open';

export async function chooseContent({ page }: Opened, file: string) {
  await page.getByRole('radio', { name: 'One church' }).check();
  const files = page.getByLabel('Content file');
  // The panel may render the former choice again while the app is still starting.
  await eventually(async () => {
    if ((await files.inputValue()) !== file) await files.selectOption(file);
    return files.inputValue();
  }, file);
}

export async function openWithContent(t: TestContext, file: string): Promise<Opened> {
  const opened = await openApp(t);
  const { app, page, phone } = opened;
  await phone('answer', {
    permissions: {
      'android.permission.POST_NOTIFICATIONS': true,
      'android.permission.ACCESS_FINE_LOCATION': true,
    },
    place: { latitude: 44.65, longitude: -63.57 },
  });
  await chooseContent(opened, file);
  // The app waits a few seconds for the church, and a busy machine may need more.
  const tryAgain = app.getByRole('button', { name: 'TRY AGAIN' });
  await page.addLocatorHandler(tryAgain, () => tryAgain.click());
  await app.getByText('Harbour', { exact: true }).click();
  await page.removeLocatorHandler(tryAgain);
  await app.getByRole('button', { name: 'NEXT' }).click();
  await app.getByText('Which notifications would you like to receive?').waitFor();
  await app.getByRole('button', { name: 'NEXT' }).last().click();
  await app.getByText('Skip for now').click();
  await dismissDarkModeNews(app);
  return opened;
}

export const row = ({ app }: Opened, name: string) =>
  app.getByRole('button').getByText(name, { exact: true });

export async function openUnderMore(opened: Opened, names: string[]) {
  await opened.app.getByRole('tab', { name: 'More' }).click();
  for (const name of names) await row(opened, name).click();
}
