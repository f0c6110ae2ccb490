// Bundles the worker of expo-sqlite by itself, and tells that package where to find it.
import { join } from 'node:path';
import { build, type Plugin, type RolldownOutput } from 'rolldown';
import { type BrowserSettings, browserOptions } from './browserOptions';
import { hashedFolder, root } from './paths';
import { replaceText } from './replaceText';

/** The first file is the worker's script. */
export async function bundleWorker(settings: BrowserSettings): Promise<RolldownOutput['output']> {
  const { output } = await build({
    ...browserOptions(join(root, 'node_modules/expo-sqlite/web/worker.ts'), settings),
    write: false,
    output: {
      format: 'iife',
      entryFileNames: `${hashedFolder}/worker-[hash:12].js`,
      hashCharacters: 'hex',
      minify: !settings.isDevelopment,
    },
  });
  return output;
}

export const workerAddress = (fileName: string): Plugin =>
  replaceText(/expo-sqlite.web.SQLiteModule\.ts$/, "'./worker'", JSON.stringify(`/${fileName}`));
