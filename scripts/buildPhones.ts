// Exports the bundles for Android and iOS into build/phone, unless nothing that they are made of has changed.
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fingerprint } from './buildWeb';
import { root } from './bundler/paths';
import { expo, expoEnvironment } from './expoCli';
import { program } from './steps';

export const phoneBuild = join(root, 'build', 'phone');

const settings = ['babel.config.js', 'metro.config.js', 'package.json'];
const markName = 'sources.sha256';

/** As JavaScript, just as the compiler of a finished app gets it. */
export function findPhoneBundle(os: 'android' | 'ios'): string {
  const folder = join(phoneBuild, '_expo/static/js', os);
  const bundle = readdirSync(folder).find(name => name.endsWith('.js'));
  if (!bundle) throw new Error(`${folder} has no bundle`);
  return join(folder, bundle);
}

export async function buildPhones(): Promise<void> {
  const mark = join(phoneBuild, markName);
  const present = fingerprint(settings);
  if (existsSync(mark) && readFileSync(mark, 'utf8') === present) return;
  console.log('Bundling the app for Android and iOS …');
  // Another run may start from the folder meanwhile, or bundle as well.
  const fresh = `${phoneBuild}-${process.pid}`;
  try {
    const platforms = ['--platform', 'android', '--platform', 'ios'];
    const { code, output } = await program(
      expo('export', ...platforms, '--no-bytecode', '--no-minify', '--output-dir', fresh),
      expoEnvironment,
    );
    if (code !== 0) throw new Error(output);
    writeFileSync(join(fresh, markName), present);
    rmSync(phoneBuild, { recursive: true, force: true });
    renameSync(fresh, phoneBuild);
  } finally {
    rmSync(fresh, { recursive: true, force: true });
  }
}
