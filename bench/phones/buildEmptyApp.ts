// Bundles the page that holds one text for Android, by the same tools and settings as the app.
import { createHash } from 'node:crypto';
import { mkdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { buildOnce } from '@/scripts/buildWeb';
import { root } from '@/scripts/bundler/paths';
import { expo, expoEnvironment } from '@/scripts/expoCli';
import { program } from '@/scripts/steps';

const folder = join(root, 'build', 'emptyPhone');
const entry = 'bench/emptyPage/index.ts';
const metroConfig = 'bench/emptyPage/metro.config.js';
const sources = [entry, metroConfig, 'metro.config.js', 'babel.config.js', 'package-lock.json'];

/** Resolves with the file. */
export async function buildEmptyApp(): Promise<string> {
  const hash = createHash('sha256');
  for (const file of sources) hash.update(readFileSync(join(root, file)));
  await buildOnce(folder, hash.digest('hex'), async fresh => {
    mkdirSync(fresh, { recursive: true });
    const options = ['--platform', 'android', '--dev', 'false', '--minify', 'false'];
    const { code, output } = await program(
      expo('export:embed', '--entry-file', entry, ...options, '--bundle-output', join(fresh, 'bundle.js')),
      { ...expoEnvironment, EXPO_OVERRIDE_METRO_CONFIG: join(root, metroConfig) },
    );
    if (code !== 0) throw new Error(output);
  });
  return join(folder, 'bundle.js');
}
