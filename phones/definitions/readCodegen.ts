// Reads the native modules and views that packages declare in JavaScript, with React Native's own codegen, and
// which of them each platform implements.
import { existsSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { basename, join, relative } from 'node:path';
import type { Os } from '@/phones/types';
import { listFiles } from './source';

/** A type, as codegen describes it. */
export interface TypeAnnotation {
  type: string;
  /**
   * What a nullable type wraps; `unwrap` returns it.
   */
  typeAnnotation?: TypeAnnotation;
  params?: { name: string; optional: boolean; typeAnnotation: TypeAnnotation }[];
  returnTypeAnnotation?: TypeAnnotation;
}

export interface ModuleDefinition {
  name: string;
  file: string;
  methods: { name: string; optional: boolean; typeAnnotation: TypeAnnotation }[];
  /** Functions that add a listener. */
  emitters: string[];
  /** Written in C++, for both platforms. */
  isShared: boolean;
}

export interface CodegenDefinitions {
  modules: Record<string, ModuleDefinition>;
  /** Names of the views. */
  components: Set<string>;
}

const require = createRequire(__filename);
const { FlowParser } = require('@react-native/codegen/lib/parsers/flow/parser');
const { TypeScriptParser } = require('@react-native/codegen/lib/parsers/typescript/parser');
/**
 * Files that end in `.js` go to the Flow parser, the others to the TypeScript one.
 */
const parsers = { flow: new FlowParser(), typeScript: new TypeScriptParser() };

interface Schema {
  modules: Record<
    string,
    | {
        type: 'NativeModule';
        moduleName: string;
        spec: { methods: ModuleDefinition['methods']; eventEmitters: { name: string }[] };
      }
    | { type: 'Component'; components: Record<string, { excludedPlatforms?: string[] }> }
  >;
}

/**
 * Where a package may keep native code. Folders that a package doesn't have are skipped, so React
 * Native's own layout and that of other packages can share one list.
 */
const nativeFolders: Record<Os | 'shared', string[]> = {
  android: ['android', 'ReactAndroid/src/main'],
  ios: ['ios', 'apple', 'React', 'Libraries'],
  shared: ['ReactCommon', 'common', 'cpp'],
};

/** All specifications that native files of a package mention, and on iOS also the modules that they export. */
function listSpecs(folder: string, kind: Os | 'shared'): Set<string> {
  const files = nativeFolders[kind]
    .map(name => join(folder, name))
    .filter(existsSync)
    .flatMap(path => listFiles(path, /\.(kt|java|h|mm?|cpp|swift)$/));
  const texts = files.map(file => readFileSync(file, 'utf8'));
  return new Set(
    texts.flatMap(text => [
      ...(text.match(/\bNative\w+?(?=(Cxx)?Spec(JSI)?\b)/g) ?? []),
      ...(text.includes('RCT_EXPORT_MODULE()') ? (text.match(/(?<=@implementation RCT)\w+/g) ?? []) : []),
    ]),
  );
}

function listSources(root: string, folder: string): string[] {
  const { name, codegenConfig } = JSON.parse(readFileSync(join(root, folder, 'package.json'), 'utf8'));
  // React Native's own specifications are looked for in fixed folders. Another package without
  // codegenConfig gives an empty list, and readCodegen then skips it before reading its native
  // files.
  if (name === 'react-native') return ['src/private', 'Libraries'];
  return codegenConfig ? [codegenConfig.jsSrcsDir ?? '.'] : [];
}

/**
 * Goes through the app's direct dependencies, parses each specification once, and enters a module
 * for the platforms whose native code, or the shared code, mentions it. Packages that are
 * installed only because others need them aren't read.
 */
export function readCodegen(root: string): Record<Os, CodegenDefinitions> {
  const definitions: Record<Os, CodegenDefinitions> = {
    android: { modules: {}, components: new Set() },
    ios: { modules: {}, components: new Set() },
  };
  const { dependencies } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'));
  for (const dependency of Object.keys(dependencies)) {
    const folder = join('node_modules', dependency);
    const sources = listSources(root, folder);
    if (!sources.length) continue;
    const shared = listSpecs(join(root, folder), 'shared');
    const specs = {
      android: listSpecs(join(root, folder), 'android'),
      ios: listSpecs(join(root, folder), 'ios'),
    };
    // Takes `NativeSample.ts` and `SampleNativeComponent.tsx`, but neither `NativeSample.d.ts` nor
    // `NativeSample.web.ts`.
    const files = sources.flatMap(source =>
      listFiles(join(root, folder, source), /^(Native.*|.*NativeComponent.*)(?<!\.d|\.web)\.(js|ts|tsx)$/),
    );
    for (const file of files) {
      const text = readFileSync(file, 'utf8');
      if (!/TurboModuleRegistry\s*\.\s*get|codegenNativeComponent/.test(text)) continue;
      const schema: Schema = parsers[file.endsWith('.js') ? 'flow' : 'typeScript'].parseString(text, file);
      // Native files may mention the specification's file name or the module's own, so both are
      // tried below.
      const spec = basename(file).replace(/\.\w+$/, '');
      for (const os of ['android', 'ios'] as const) {
        for (const module of Object.values(schema.modules)) {
          if (module.type === 'Component') {
            for (const [name, { excludedPlatforms = [] }] of Object.entries(module.components)) {
              // A specification may spell the platform `iOS`, hence the lower case. A view counts
              // as present unless it is excluded; the native files aren't asked about it.
              const isExcluded = excludedPlatforms.some(platform => platform.toLowerCase() === os);
              if (!isExcluded) definitions[os].components.add(name);
            }
          } else if ([spec, module.moduleName].some(name => specs[os].has(name) || shared.has(name))) {
            // A module is shared only if the platform's own folders don't mention it. bindModule
            // then calls it without the observer and leaves its callbacks unwrapped. The same
            // module can be shared on one platform and not on the other.
            definitions[os].modules[module.moduleName] = {
              name: module.moduleName,
              file: relative(root, file),
              methods: module.spec.methods,
              emitters: module.spec.eventEmitters.map(({ name }) => name),
              isShared: ![spec, module.moduleName].some(name => specs[os].has(name)),
            };
          }
        }
      }
    }
  }
  return definitions;
}
