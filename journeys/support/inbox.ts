// The way to the inbox, for journeys that start from its rows.
import { eventually } from './expect';
import type { Opened } from './open';

type App = Opened['app'];

/** The label of a row starts with "Unread" while it has a dot. */
export const rowOf = (app: App, title: string) => app.getByRole('button', { name: title });

/** From the first screen of a tab. */
export async function openInbox(app: App): Promise<void> {
  await app.getByRole('button', { name: /^Profile/ }).click();
}

/** Scrolls down until the list has rendered the row, and presses it. */
export async function openFromInbox(
  { app, page }: Pick<Opened, 'app' | 'page'>,
  title: string,
): Promise<void> {
  const rows = app.getByTestId(/^message-.*message-\d+$/);
  await rows.first().waitFor();
  const screen = (await page.locator('iframe').boundingBox())!;
  await page.mouse.move(screen.x + screen.width / 2, screen.y + screen.height * 0.7);
  await eventually(async () => {
    if (await rowOf(app, title).isVisible()) return true;
    await page.mouse.wheel(0, 200);
    return false;
  }, true);
  await rowOf(app, title).click();
}
