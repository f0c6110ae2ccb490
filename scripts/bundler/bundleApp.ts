// Bundles an entry file into a folder that can be served: chunks, assets, the page, and their gzipped copies.
import { cpSync, mkdirSync, readFileSync } from 'node:fs';
import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import { build, type OutputOptions, type Plugin, type RolldownOutput } from 'rolldown';
import { expo } from '@/app.json';
import { type BrowserSettings, browserOptions } from './browserOptions';
import { firstChunks } from './chunks';
import { copiedOutlines } from './copiedOutlines';
import { bundleWorker, workerAddress } from './databaseWorker';
import { indexHtml } from './indexHtml';
import { lazyImports } from './lazyImports';
import { lazyStyles } from './lazyStyles';
import { hashedFolder, hashedName, root } from './paths';
import { reactCompiler } from './reactCompiler';
import { styleSheet } from './styleSheet';

/** PNG and WOFF2 are compressed already. */
const compressible = /\.(css|js|svg|ttf|wasm)$/;

async function write(file: string, content: string | Uint8Array): Promise<void> {
  await writeFile(file, content);
  if (compressible.test(file)) await writeFile(`${file}.gz`, await promisify(gzip)(content, { level: 9 }));
}

interface AppSettings extends BrowserSettings {
  plugins?: Plugin[];
  /** Chooses the chunks, after a look at those that Rolldown makes by itself. */
  regroup?(draft: RolldownOutput['output']): OutputOptions['codeSplitting'];
}

export async function bundleApp(
  entry: string,
  folder: string,
  { plugins = [], regroup, ...settings }: AppSettings = {},
): Promise<void> {
  const input = join(root, entry);
  const worker = await bundleWorker(settings);
  const appPlugins = [
    reactCompiler(),
    styleSheet(),
    ...lazyStyles(),
    lazyImports(),
    // One script needs no copies.
    ...(settings.isDevelopment ? [] : [copiedOutlines]),
    workerAddress(worker[0].fileName),
  ];
  const bundle = (output: OutputOptions) =>
    build({
      ...browserOptions(input, settings, [...appPlugins, ...plugins]),
      preserveEntrySignatures: 'allow-extension',
      write: false,
      output,
    });
  const { output } = await bundle({
    // The catalogue needs nearly everything at once, and hundreds of requests cost more than the rest.
    codeSplitting: settings.isDevelopment ? false : regroup?.((await bundle({})).output),
    entryFileNames: `${hashedFolder}/[name]-[hash:12].js`,
    chunkFileNames: `${hashedFolder}/[name]-[hash:12].js`,
    hashCharacters: 'hex',
    minify: !settings.isDevelopment,
    comments: { legal: false },
    // Crash reports carry the names of functions and classes.
    keepNames: true,
  });

  const icon = readFileSync(join(root, expo.web.favicon));
  const iconName = hashedName(expo.web.favicon, icon);
  const script = output[0].fileName;
  const page = indexHtml({
    script,
    databaseWorker: worker[0].fileName,
    preloaded: firstChunks(output, input)
      .map(chunk => chunk.fileName)
      .filter(file => file !== script),
    styles: output.map(file => file.fileName).filter(file => file.endsWith('.css')),
    icon: iconName,
  });

  mkdirSync(join(folder, hashedFolder), { recursive: true });
  cpSync(join(root, 'public'), folder, { recursive: true });
  await Promise.all([
    write(join(folder, 'index.html'), page),
    write(join(folder, iconName), icon),
    ...[...output, ...worker].map(file =>
      write(join(folder, file.fileName), file.type === 'chunk' ? file.code : file.source),
    ),
  ]);
}
