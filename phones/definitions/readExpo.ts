// Reads which Expo modules a platform has, with their functions, values, classes and views.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import type { Os } from '@/phones/types';
import { readAnnotated } from './expoAnnotations';
import { createObject, type DslDefinition, type Language, readDsl } from './expoDsl';
import { blankComments, endOfBracket, listFiles } from './source';
import type { ExpoDefinition, ObjectDefinition } from './types';

/**
 * Swift's pattern asks for the arrow of `-> ModuleDefinition {`, Kotlin's doesn't. Both end with
 * the brace, from which readExpo finds the body.
 */
const sources = {
  android: { folder: 'android', files: /\.kt$/, language: 'kotlin', definition: /ModuleDefinition\s*\{/g },
  ios: { folder: 'ios', files: /\.swift$/, language: 'swift', definition: /->\s*ModuleDefinition\s*\{/g },
} as const satisfies Record<Os, { folder: string; files: RegExp; language: Language; definition: RegExp }>;

/**
 * Where both have a function of one name, that of `other` wins. Values are joined and may repeat.
 */
const merge = <Definition extends ObjectDefinition>(
  one: Definition,
  other: ObjectDefinition,
): Definition => ({
  ...one,
  functions: { ...one.functions, ...other.functions },
  values: [...one.values, ...other.values],
  hasUnnamedValues: one.hasUnnamedValues || other.hasUnnamedValues,
});

/** The packages, and the app's own native modules. */
function listPackages(root: string): string[] {
  const modules = join(root, 'node_modules');
  const scoped = join(modules, '@expo');
  return [
    ...readdirSync(modules)
      .filter(name => name.startsWith('expo'))
      .map(name => join(modules, name)),
    ...readdirSync(scoped).map(name => join(scoped, name)),
    ...readdirSync(join(root, 'platform/native')).map(name => join(root, 'platform/native', name)),
  ];
}

/**
 * Reads each package in two passes: first the annotated shared classes of its files, then the
 * modules, since a module may name a class from another file. A module comes from annotations,
 * from a ModuleDefinition, or from both combined.
 */
export function readExpo(root: string, os: Os): Record<string, ExpoDefinition> {
  const { folder, files, language, definition } = sources[os];
  const modules: Record<string, ExpoDefinition> = {};
  for (const path of listPackages(root)) {
    if (!existsSync(join(path, folder))) continue;
    // Comments are blanked before the patterns run, so that code and brackets mentioned in them
    // don't count.
    const texts = listFiles(join(path, folder), files).map(file => ({
      file: relative(root, file),
      text: blankComments(readFileSync(file, 'utf8')),
    }));
    const shared = readSharedClasses(texts.map(({ text }) => text));
    for (const { file, text } of texts) {
      const annotated = readModuleClass(text, shared);
      const described = [...text.matchAll(definition)].map(found => {
        const open = found.index + found[0].length - 1;
        const body = text.slice(open + 1, endOfBracket(text, open) - 1);
        return { ...readDsl(body, language, text), className: classBefore(text, found.index) };
      });
      // An annotated module gives the name, and the descriptions in its file are added to it.
      // Otherwise each description is a module of its own, named by its Name or else by the
      // nearest class before it.
      if (annotated) {
        const { name, ...module } = annotated;
        modules[name] = described.reduce((sum, next) => combine(sum, next), { file, views: {}, ...module });
      } else for (const it of described) modules[it.name ?? it.className!] = { file, ...it };
    }
  }
  return modules;
}

const combine = (module: ExpoDefinition, described: DslDefinition): ExpoDefinition => {
  // Starts with the classes of either side, then merges those that both have, so that neither
  // annotated nor described functions are lost.
  const classes = { ...described.classes, ...module.classes } as Record<string, ObjectDefinition>;
  for (const name of Object.keys(described.classes)) {
    if (module.classes[name]) classes[name] = merge(module.classes[name], described.classes[name]!);
  }
  // merge joins only functions and values and keeps the rest of its first argument, so the classes
  // and views have to be set after it.
  return { ...merge(module, described), classes, views: described.views };
};

const classBefore = (text: string, place: number) =>
  [...text.slice(0, place).matchAll(/class\s+(\w+)/g)].at(-1)?.[1];

/**
 * Returns what lies between the first brace from `place` on and its partner.
 */
const bodyAfter = (text: string, place: number) => {
  const open = text.indexOf('{', place);
  return text.slice(open + 1, endOfBracket(text, open) - 1);
};

/** Those of a package that say by annotations what they offer, by their names. */
function readSharedClasses(texts: string[]): Record<string, ObjectDefinition> {
  const classes: Record<string, ObjectDefinition> = {};
  for (const text of texts) {
    for (const found of text.matchAll(/@(?:Expo)?SharedObject\b[^{]*?\bclass\s+(\w+)/g)) {
      // The pattern allows no brace between the annotation and the class's name, so the first one
      // that bodyAfter finds comes after the name.
      classes[found[1]!] = readAnnotated(bodyAfter(text, found.index));
    }
  }
  return classes;
}

function readModuleClass(text: string, shared: Record<string, ObjectDefinition>) {
  const found = /@ExpoModule\b(\(|)/.exec(text);
  if (!found) return;
  const open = found.index + found[0].length - 1;
  const end = found[1] ? endOfBracket(text, open) : open + 1;
  const options = text.slice(open, end);
  const className = /\bclass\s+(\w+)/.exec(text.slice(end))?.[1];
  // A listed class that has no annotations still appears, without functions, so `combine` can add
  // what a description says of it.
  const classes = Object.fromEntries(
    [...options.matchAll(/(\w+)(?:::class|\.self)/g)].map(([, name]) => [
      name!,
      shared[name!] ?? createObject(),
    ]),
  );
  // A class that the module describes itself may have annotated members as well.
  for (const [, name] of text.matchAll(/\bClass\((\w+)\.self\)/g)) {
    if (shared[name!]) classes[name!] = shared[name!]!;
  }
  return {
    name: options.match(/"([^"]+)"/)?.[1] ?? className!,
    classes,
    ...readAnnotated(bodyAfter(text, end)),
  };
}
