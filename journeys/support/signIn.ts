// Drives the sign-in's forms. The caller opens the sign-in, from wherever its journey is.
import type { Opened } from './open';

type Screen = Pick<Opened, 'app' | 'server'>;

/** Hannah Marsh's. */
const memberNumber = '202 555 0101';

/** Also for a change of number. Gives the code of the text message. */
export async function sendCodeTo({ app, server }: Screen, number: string): Promise<string> {
  await app.getByRole('textbox', { name: 'Mobile number' }).fill(number);
  await app.getByRole('button', { name: 'SEND CODE' }).click();
  await app.getByRole('textbox', { name: 'security code' }).waitFor();
  return getLastCode({ server });
}

export const getLastCode = ({ server }: Pick<Screen, 'server'>) =>
  /\d{6}/.exec((server.world.recorder.texts[0] as { text: string }).text)![0];

export async function enterCode({ app }: Screen, code: string): Promise<void> {
  await app.getByRole('textbox', { name: 'security code' }).fill(code);
  await app.getByRole('button', { name: 'NEXT', exact: true }).click();
}

/** Goes through the number and the code. For a new number, the registration follows. */
export async function signIn(screen: Screen, number = memberNumber): Promise<void> {
  await enterCode(screen, await sendCodeTo(screen, number));
  await screen.app.getByRole('textbox', { name: 'security code' }).waitFor({ state: 'hidden' });
}

/** The profile screen shows the welcome popup a second after a sign-in. */
export async function closeWelcome({ app }: Screen): Promise<void> {
  const welcome = app.getByRole('dialog', { name: /^Welcome/ });
  await welcome.getByRole('button', { name: 'OK' }).click();
  await welcome.waitFor({ state: 'detached' });
}
