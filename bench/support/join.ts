// Joins a church as a new member does, up to its tabs.
import type { Page } from 'playwright-core';
import { enterCode, sendCodeTo } from '@/journeys/support/signIn';
import type { RunningServer } from '@/server/startServer';

export const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).click();

/** The popup about dark mode is due until it is dismissed. */
export async function joinChurch(
  page: Page,
  appUrl: string,
  { keyword = 'northgate', campus = '', dismissesPopup = true } = {},
): Promise<void> {
  await page.goto(appUrl);
  await page.getByLabel('Church keyword').fill(keyword);
  await page.keyboard.press('Enter');
  if (campus) {
    await press(page, 'Select your campus');
    await page.getByText(campus, { exact: true }).click();
  }
  for (const name of ['Connect', 'NEXT', 'Skip for now']) await press(page, name);
  if (dismissesPopup) await press(page, 'Dismiss');
}

/** As Hannah Marsh. The caller has opened the sign-in. */
export async function signInAsHannah(page: Page, server: RunningServer): Promise<void> {
  const screen = { app: page as never, server };
  await enterCode(screen, await sendCodeTo(screen, '202 555 0101'));
  await page.getByRole('textbox', { name: 'security code' }).waitFor({ state: 'hidden' });
}
