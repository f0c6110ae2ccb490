// Bundles one file of the project into a single script, for browser pages that hold nothing else.
import { join } from 'node:path';
import { build, type Plugin } from 'rolldown';
import { viteDynamicImportVarsPlugin, viteImportGlobPlugin } from 'rolldown/experimental';
import { type BrowserSettings, browserOptions } from './bundler/browserOptions';
import { bundleWorker } from './bundler/databaseWorker';
import { root } from './bundler/paths';
import { styleSheet } from './bundler/styleSheet';

interface PartSettings extends Pick<BrowserSettings, 'envFile' | 'isDevelopment'> {
  plugins?: Plugin[];
  shouldMinify?: boolean;
}

/** `file` is relative to the project's root; what it exports becomes `window[name]`. */
export async function bundlePart(
  file: string,
  name?: string,
  { plugins = [], shouldMinify = false, envFile = '.env.production', isDevelopment }: PartSettings = {},
): Promise<{ script: string; style: string }> {
  const { output } = await build({
    ...browserOptions(join(root, file), { envFile, isDevelopment, shouldInlineAssets: true }, [
      ...plugins,
      styleSheet(),
      // Bundles every file that an import(`./folder/${name}.ts`) can mean.
      viteDynamicImportVarsPlugin({ exclude: [/node_modules/] }),
      viteImportGlobPlugin({ root }),
    ]),
    write: false,
    output: {
      format: 'iife',
      name,
      codeSplitting: false,
      minify: shouldMinify,
      sourcemap: isDevelopment && 'inline',
    },
  });
  const style = output.filter(it => it.type === 'asset').find(it => it.fileName.endsWith('.css'));
  return { script: output[0].code, style: String(style?.source ?? '') };
}

/** The worker that holds the browser's database engine; a page looks for it at `./worker`. */
export async function bundleDatabaseWorker(): Promise<string> {
  const [worker] = await bundleWorker({ shouldInlineAssets: true });
  return worker.code;
}
