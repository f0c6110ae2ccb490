// Runs small modules as they run on a phone, and notes when each of them runs.
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { transformSync } from '@babel/core';
import { inlineRequiresPlugin } from '@expo/metro/metro-transform-plugins';
import { importExportLiveBindingsPlugin } from '@expo/metro-config/build/transform-plugins/index';
import { namesBehind } from './exportedNames';
import { phoneImports } from './phoneImports';

const options = { inlineRequires: true, ignoredRequires: ['react'] };

const compile = (code: string, filename?: string) =>
  transformSync(code, {
    filename,
    babelrc: false,
    configFile: false,
    plugins: [
      [importExportLiveBindingsPlugin, options],
      [phoneImports(inlineRequiresPlugin), options],
    ],
  })!.code!;

/** Gives what the modules note, which run from "main". Those of a package also lie in its folder. */
function run(sources: Record<string, string>, folder?: string) {
  const notes: string[] = [];
  const modules = new Map<string, { exports: unknown }>();
  let lookups = 0;
  function load(name: string): unknown {
    lookups++;
    const known = modules.get(name);
    if (known) return known.exports;
    const module = { exports: {} };
    modules.set(name, module);
    const evaluate = new Function(
      'require',
      'module',
      'exports',
      'note',
      compile(sources[name]!, folder && join(folder, name)),
    );
    evaluate(load, module, module.exports, (text: unknown) => notes.push(String(text)));
    return module.exports;
  }
  load('main');
  return { notes, lookups };
}

const a = `note('a runs'); export default 'A'; export const name = 'a'; export let count = 0;
  export const add = () => count++;`;

test.each<[name: string, main: string, notes: string[], ...others: Record<string, string>[]]>([
  ['a default import', `import a from 'a'; note('main'); note(a);`, ['main', 'a runs', 'A']],
  ['a named import', `import { name } from 'a'; note('main'); note(name);`, ['main', 'a runs', 'a']],
  ['a namespace', `import * as a from 'a'; note('main'); note(a.name);`, ['main', 'a runs', 'a']],
  ['an import for its side effects', `import 'a'; note('main');`, ['a runs', 'main']],
  [
    'the same beside a named import',
    `import { name } from 'a'; import 'a'; note('main'); note(name);`,
    ['a runs', 'main', 'a'],
  ],
  ['an unused import', `import a, { name } from 'a'; note('main');`, ['main']],
  ['React', `import React from 'react'; note('main'); note(React);`, ['react runs', 'main', 'React']],
  [
    'a base class',
    `import { Base } from 'base'; note('main'); class Own extends Base {} note(new Own().name);`,
    ['main', 'base runs', 'of the base'],
    { base: `note('base runs'); export class Base { name = 'of the base'; }` },
  ],
  [
    'a value that changes',
    `import { add, count } from 'a'; const read = () => count; note(read()); add(); note(read());`,
    ['a runs', '0', '1'],
  ],
  [
    're-exports',
    `import { first, name } from 'all'; note('main'); note(first); note(name);`,
    ['main', 'all runs', 'a runs', 'A', 'a'],
    { all: `note('all runs'); export { default as first, name } from 'a';` },
  ],
  [
    're-exports of everything, whose names are known only then',
    `import { name } from 'all'; note('main'); note(name);`,
    ['main', 'a runs', 'all runs', 'a'],
    { all: `export * from 'a'; note('all runs');` },
  ],
  [
    'modules that import each other',
    `import { isEven } from 'even'; note(isEven(3));`,
    ['false'],
    {
      even: `import { isOdd } from 'odd'; export const isEven = n => n === 0 || isOdd(n - 1);`,
      odd: `import { isEven } from 'even'; export const isOdd = n => n !== 0 && isEven(n - 1);`,
    },
  ],
  [
    'a CommonJS module',
    `import plus, { one } from 'plus'; const read = () => plus(one, 1); note(read());`,
    ['2'],
    { plus: `module.exports = (a, b) => a + b; module.exports.one = 1;` },
  ],
  [
    'a bundled package with a require of its own',
    `(function (require) { note((() => require('a'))()); })(name => 'its own ' + name);`,
    ['its own a'],
  ],
])('%s', (_, main, notes, ...others) => {
  const react = `note('react runs'); module.exports = 'React';`;
  expect(run(Object.assign({ main, a, react }, ...others)).notes).toEqual(notes);
});

test('functions look a module up only once, however often they use it', () => {
  const main = `import a, { name } from 'a'; const read = () => a + name; for (let i = 0; i < 9; i++) read();`;
  // "main", and the default and the named import.
  expect(run({ main, a }).lookups).toBe(3);
});

function writePackage(files: Record<string, string>): string {
  const folder = join(mkdtempSync(join(tmpdir(), 'imports-')), 'node_modules', 'package');
  mkdirSync(folder, { recursive: true });
  for (const [name, code] of Object.entries(files)) writeFileSync(join(folder, name), code);
  return folder;
}

test('in a package, what is behind `export *` runs when it is first used', () => {
  const parts = {
    './a.js': a,
    './unused.js': `note('unused runs'); export const unused = true;`,
    './types.js': `note('types run'); export {};`,
    './common.js': `note('common runs'); module.exports = { old: 'old' };`,
  };
  const index = `${Object.keys(parts)
    .map(part => `export * from '${part}';`)
    .join('')} export const count = 'its own';`;
  const main = `import { count, name, old } from 'index'; note('main'); note(count); note(name); note(old);`;
  const { notes } = run({ main, index, ...parts }, writePackage(parts));
  // Only running a CommonJS module tells what it exports.
  expect(notes).toEqual(['main', 'common runs', 'its own', 'a runs', 'a', 'old']);
});

test('the names that a module exports are read from its code, for all phones', () => {
  const folder = writePackage({
    'index.js': `export * from './part'; export { x as renamed, default } from './x'; export * as all from './x';`,
    'part.native.ts': `export enum Size { small } export const { left, inner: [right] } = value;
      export type One = 1; export type { Two } from './x'; export { type Three } from './x';`,
    'part.ios.js': `export function onIphone() {} export default class {}`,
    'part.web.js': `export const inBrowser = true;`,
    'partOfOthers.js': `export const other = true;`,
  });
  const names = namesBehind('./package', join(folder, '..', 'importer.js'));
  expect(names?.sort()).toEqual(['Size', 'all', 'left', 'onIphone', 'renamed', 'right']);
});

test('modules that pass on each other have the names of both, and one of an unknown kind has none', () => {
  const folder = writePackage({
    'a.js': `export * from './b'; export const inA = true;`,
    'b.js': `export * from './a'; export const inB = true;`,
    'c.mjs': `export const inC = true;`,
  });
  const importer = join(folder, 'index.js');
  expect(namesBehind('./a', importer)?.sort()).toEqual(['inA', 'inB']);
  expect(namesBehind('./c.mjs', importer)).toBeUndefined();
});
