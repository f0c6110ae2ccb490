// Whether Expo's runtime would accept a call: the number of arguments, and the simple ones among their types.
import type { Any } from '@/phones/types';
import type { FunctionDefinition, Parameter } from './types';

const checks: [RegExp, (value: Any) => boolean][] = [
  [/^(String|Uri|URL|Path)$/, value => typeof value === 'string'],
  [/^(Int|Int64|Long|Double|Float|Float32|CGFloat)$/, value => typeof value === 'number'],
  [/^(Boolean|Bool)$/, value => typeof value === 'boolean'],
  [/^(List<|Array<|\[[^:]*\]$)/, value => Array.isArray(value)],
];

function fits({ type, isOptional }: Parameter, value: Any): boolean {
  const plain = type.replace(/^(@\w+\s*)*/, '').replace(/\?$/, '');
  if (value === undefined || value === null)
    return isOptional || /^(|Any|JavaScriptValue|Either\b.*)$/.test(plain);
  return checks.every(([types, isRight]) => !types.test(plain) || isRight(value));
}

/** What is wrong with a call, if anything is. */
export function checkExpoCall({ parameters }: FunctionDefinition, values: unknown[]): string | undefined {
  if (!parameters) return;
  const declared = parameters.map(({ name, type }) => (type ? `${name}: ${type}` : name)).join(', ');
  const least = parameters.findLastIndex(({ isOptional }) => !isOptional) + 1;
  const isRight =
    values.length >= least &&
    values.length <= parameters.length &&
    values.every((value, place) => fits(parameters[place]!, value));
  if (!isRight) return `it takes (${declared})`;
}
