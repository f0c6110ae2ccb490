import type { Opened } from './open';

/** Follows an invitation to the demo's smallest church, and waits for what stands first there. */
export async function connectToMeadow({ app, phone }: Pick<Opened, 'app' | 'phone'>): Promise<void> {
  // Else the phone's own question would lie over the app.
  await phone('answer', { permissions: { 'android.permission.POST_NOTIFICATIONS': true } });
  await phone('restart', 'app://meadow');
  await app.getByRole('button', { name: 'Yes, it is' }).click();
  await meadowIn(app).waitFor();
}

export const meadowIn = (app: Opened['app']) => app.getByText('Sunday in the dairy');
