// Exposes the modules in `pages/` in the browser, as `window.bench`.
import { loadDevSettings } from '@/app/core/config/devSettings';

let page: Record<string, (...args: unknown[]) => unknown>;

/** The app's parts read the flags as they load, and these need the settings. */
export async function load(file: string): Promise<void> {
  await loadDevSettings();
  // The bundler needs to see the extension to find the files.
  const name = file.replace(/\.tsx?$/, '');
  page = await (file.endsWith('.tsx') ? import(`../pages/${name}.tsx`) : import(`../pages/${name}.ts`));
}

export const run = (name: string, args: unknown[]) => page[name]!(...args);
