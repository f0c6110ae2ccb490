// Exports the bundles for Android and iOS into build/phone, unless nothing that they are made of has changed.
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fingerprint } from './buildWeb';
import { root } from './bundler/paths';
import { expo, expoEnvironment } from './expoCli';
import { program } from './steps';

export const phoneBuild = join(root, 'build', 'phone');

const settings = ['babel.config.js', 'metro.config.js', 'package.json'];
const mark = join(phoneBuild, 'sources.sha256');

/** As JavaScript, just as the compiler of a finished app gets it. */
export function findPhoneBundle(os: 'android' | 'ios'): string {
  const folder = join(phoneBuild, '_expo/static/js', os);
  const bundle = readdirSync(folder).find(name => name.endsWith('.js'));
  if (!bundle) throw new Error(`${folder} has no bundle`);
  return join(folder, bundle);
}

export async function buildPhones(): Promise<void> {
  const present = fingerprint(settings);
  if (existsSync(mark) && readFileSync(mark, 'utf8') === present) return;
  const platforms = ['--platform', 'android', '--platform', 'ios'];
  const { code, output } = await program(
    expo('export', ...platforms, '--no-bytecode', '--no-minify', '--output-dir', phoneBuild),
    expoEnvironment,
  );
  if (code !== 0) throw new Error(output);
  writeFileSync(mark, present);
}
