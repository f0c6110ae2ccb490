// The app's parts can only be loaded once its developer settings are.
import { loadDevSettings } from '../app/shell/devSettings';

type Screen = typeof import('./listScreen');

const screen = loadDevSettings().then(() => import('./listScreen'));

export async function call<Name extends keyof Screen>(name: Name, ...args: Parameters<Screen[Name]>) {
  const act = (await screen)[name] as (...args: unknown[]) => unknown;
  return act(...args);
}
