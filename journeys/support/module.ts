// Opens screens of the church-management module, for journeys that need a signed-in user.
import type { Opened } from './open';
import { pressUnhurried } from './press';
import { signIn } from './signIn';

type Screen = Pick<Opened, 'app' | 'phone' | 'server'>;

/** From the first tab of Lighthouse: signs in from the rota. */
export async function openRota(opened: Screen, number?: string): Promise<void> {
  const { app } = opened;
  await app.getByRole('tab', { name: 'Join in' }).click();
  await app.getByText('My turns on the rota').click();
  await pressUnhurried(app.getByRole('button', { name: /^sign in to access/i }));
  await signIn(opened, number);
}

/** One of Hannah Marsh's groups. */
export async function openGroup(opened: Screen, name: string): Promise<void> {
  await openRota(opened);
  await pressUnhurried(opened.app.getByRole('button', { name: 'Back', exact: true }).last());
  await opened.app.getByText('Find and join a group').click();
  await pressUnhurried(opened.app.getByText(name));
}
