import type { Opened } from './open';

/** Grants the permission in advance, so that the permission prompt doesn't cover the app. */
export const allowNotifications = (phone: Opened['phone']) =>
  phone('answer', { permissions: { 'android.permission.POST_NOTIFICATIONS': true } });

/** Every installation shows the popup once, on a church's first tab. */
export async function dismissDarkModeNews(app: Pick<Opened['app'], 'getByRole'>): Promise<void> {
  // It gets its role once it has slid in. Until then it would leave from under the pointer in the middle of a press.
  const popup = app.getByRole('dialog', { name: 'New: Dark Mode' });
  await popup.getByRole('button', { name: 'Dismiss' }).click();
  await popup.waitFor({ state: 'detached' });
}

/** Follows an invitation to the demo's smallest church, and waits for its first content. */
export async function connectToMeadow({ app, phone }: Pick<Opened, 'app' | 'phone'>): Promise<void> {
  await allowNotifications(phone);
  await phone('restart', 'app://meadow');
  await app.getByRole('button', { name: 'Yes, it is' }).click();
  await meadowIn(app).waitFor();
  await dismissDarkModeNews(app);
}

export const meadowIn = (app: Pick<Opened['app'], 'getByText'>) => app.getByText('Sunday in the dairy');

/** Goes all the way through the first minute with the demo's largest church, as somebody of the campus "Harbour". */
export async function connectToLighthouse(opened: Pick<Opened, 'app' | 'phone'>): Promise<void> {
  await passFirstMinute(opened);
  await dismissDarkModeNews(opened.app);
}

/** The same, up to the popup about dark mode. */
export async function passFirstMinute({ app, phone }: Pick<Opened, 'app' | 'phone'>): Promise<void> {
  await allowNotifications(phone);
  await phone('restart', 'app://lighthouse');
  await app.getByRole('button', { name: 'Select your campus' }).click();
  await app.getByText('Harbour', { exact: true }).click();
  await app.getByRole('button', { name: 'Yes, it is' }).click();
  await app.getByRole('button', { name: 'NEXT' }).click();
  await app.getByText('Skip for now').click();
  await app.getByRole('tab', { name: 'Home' }).waitFor();
}

/** From a church's first tab. Where people have profiles, the way leads through theirs. */
export async function openSettings(app: Opened['app']): Promise<void> {
  const profile = app.getByRole('button', { name: 'Profile', exact: true });
  const settings = app.getByRole('button', { name: 'Settings icon' });
  await profile.or(settings).waitFor();
  if (await profile.isVisible()) await profile.click();
  await settings.click();
  await app.getByRole('heading', { name: 'Settings', exact: true }).waitFor();
}

/** From a church's first tab. */
export async function openChurchList(app: Opened['app']): Promise<void> {
  await openSettings(app);
  await app.getByRole('button', { name: /This is your current church/ }).click();
  await app.getByRole('heading', { name: 'My church list' }).waitFor();
}
