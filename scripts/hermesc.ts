// The compiler of React Native's JavaScript engine, which finished apps are built with.
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';

const programs: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

const { resolve } = createRequire(createRequire(__filename).resolve('react-native/package.json'));

export const hermesc = join(
  dirname(resolve('hermes-compiler/package.json')),
  'hermesc',
  programs[process.platform]!,
);
