// Reads modules that packages export by hand, without React Native's codegen: `@ReactMethod` in Java, and
// `RCT_EXPORT_METHOD` in Objective-C. React Native's compatibility layer finds them.
import { readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import type { Os } from '@/phones/types';
import type { ModuleDefinition, TypeAnnotation } from './readCodegen';
import { blankComments, endOfBracket, listFiles, splitList } from './source';

interface Parameter {
  name: string;
  type: string;
}

const kinds: [RegExp, string][] = [
  [/^(String|NSString)$/, 'String'],
  [/^(boolean|Boolean|BOOL|bool)$/, 'Boolean'],
  [/^(int|double|float|Integer|Double|Float|NSInteger|NSNumber)$/, 'Number'],
  [/^(ReadableArray|NSArray.*)$/, 'Array'],
  [/^(Callback|RCTResponseSenderBlock)$/, 'Function'],
];

const isPrimitive = (type: string) => /^(boolean|int|double|float|BOOL|bool|NSInteger)$/.test(type);

function annotate({ name, type }: Parameter) {
  const kind = kinds.find(([types]) => types.test(type))?.[1] ?? 'Object';
  const plain: TypeAnnotation = { type: `${kind}TypeAnnotation` };
  const typeAnnotation = isPrimitive(type)
    ? plain
    : { type: 'NullableTypeAnnotation', typeAnnotation: plain };
  return { name, optional: false, typeAnnotation };
}

const isPromise = ({ type }: Parameter) => /^(Promise|RCTPromise\w+)$/.test(type);

function toMethod(name: string, parameters: Parameter[]): ModuleDefinition['methods'][number] {
  const type = parameters.some(isPromise) ? 'PromiseTypeAnnotation' : 'VoidTypeAnnotation';
  const params = parameters.filter(parameter => !isPromise(parameter)).map(annotate);
  const typeAnnotation = { type: 'FunctionTypeAnnotation', params, returnTypeAnnotation: { type } };
  return { name, optional: false, typeAnnotation };
}

const readBrackets = (text: string, open: number) => text.slice(open + 1, endOfBracket(text, open) - 1);

function readJava(text: string) {
  const name = text.match(/REACT_CLASS\s*=\s*"(\w+)"/)?.[1];
  const methods = [...text.matchAll(/@ReactMethod\s+public\s+void\s+(\w+)\s*\(/g)].map(found => {
    const parameters = splitList(readBrackets(text, found.index + found[0].length - 1)).map(parameter => {
      const [type = '', own = ''] = parameter.replace(/@\w+\s+|\bfinal\s+/g, '').split(/\s+/);
      return { type, name: own };
    });
    return toMethod(found[1]!, parameters);
  });
  return { name, methods };
}

/** What each module for events inherits from `RCTEventEmitter`. */
const listening = [
  toMethod('addListener', [{ name: 'eventName', type: 'NSString' }]),
  toMethod('removeListeners', [{ name: 'count', type: 'double' }]),
];

function readObjectiveC(text: string) {
  const name = /RCT_EXPORT_MODULE\(\s*\)/.test(text) ? text.match(/@implementation\s+(\w+)/)?.[1] : undefined;
  const methods = [...text.matchAll(/RCT_(?:EXPORT|REMAP)_METHOD\s*\(/g)].map(found => {
    const declared = readBrackets(text, found.index + found[0].length - 1);
    const parameters = [...declared.matchAll(/\(([^()]+)\)\s*(\w+)/g)].map(([, type, own]) => ({
      type: type!.replace(/\b(nullable|nonnull)\b|[\s*]/g, ''),
      name: own!,
    }));
    return toMethod(declared.match(/\w+/)![0], parameters);
  });
  return { name, methods: [...methods, ...listening] };
}

const languages = {
  android: { folder: 'android/src', files: /\.java$/, read: readJava },
  ios: { folder: 'ios', files: /\.m$/, read: readObjectiveC },
};

export function readLegacy(root: string, packageName: string, os: Os): Record<string, ModuleDefinition> {
  const { folder, files, read } = languages[os];
  const modules: Record<string, ModuleDefinition> = {};
  for (const file of listFiles(join(root, 'node_modules', packageName, folder), files)) {
    const { name, methods } = read(blankComments(readFileSync(file, 'utf8')));
    if (!name) continue;
    const all = [...methods, toMethod('getConstants', [])];
    modules[name] = { name, file: relative(root, file), methods: all, emitters: [], isShared: false };
  }
  return modules;
}
