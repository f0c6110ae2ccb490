// Exports the bundles for Android and iOS into build/phone, unless nothing that they are made of has changed.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { buildOnce, fingerprint } from './buildWeb';
import { root } from './bundler/paths';
import { expo, expoEnvironment } from './expoCli';
import { program } from './steps';

const phoneBuild = join(root, 'build', 'phone');

/** With the catalogue and the developer tools. */
export const developmentPhones = join(root, 'build', 'phoneDevelopment');

const settings = ['babel.config.js', 'metro.config.js', 'package.json'];

/** As JavaScript, just as the compiler of a finished app gets it. */
export function findPhoneBundle(os: 'android' | 'ios', build = phoneBuild): string {
  const folder = join(build, '_expo/static/js', os);
  const bundle = readdirSync(folder).find(name => name.endsWith('.js'));
  if (!bundle) throw new Error(`${folder} has no bundle`);
  return join(folder, bundle);
}

export const buildPhones = async (folder = phoneBuild): Promise<void> =>
  buildOnce(folder, fingerprint(settings), async fresh => {
    console.log('Bundling the app for Android and iOS …');
    const platforms = ['--platform', 'android', '--platform', 'ios'];
    const { code, output } = await program(
      expo('export', ...platforms, '--no-bytecode', '--no-minify', '--output-dir', fresh),
      { ...expoEnvironment, ...(folder === developmentPhones && { EXPO_PUBLIC_ENV_FILE: '.env' }) },
    );
    if (code !== 0) throw new Error(output);
  });
