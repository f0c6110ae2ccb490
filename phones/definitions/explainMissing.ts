// For a call of something that doesn't exist: the native function that was probably meant, and its file.
import type { Os } from '@/phones/types';
import type { Definitions } from './readDefinitions';

interface Declared {
  module: string;
  name: string;
  file: string;
}

function* listFunctions({ expo, codegen }: Definitions, os: Os): Generator<Declared> {
  for (const [module, { file, functions, classes }] of Object.entries(expo[os])) {
    for (const name of Object.keys(functions)) yield { module, name, file };
    for (const [type, { functions: methods }] of Object.entries(classes)) {
      for (const name of Object.keys(methods)) yield { module: `${module}.${type}`, name, file };
    }
  }
  for (const [module, { file, methods }] of Object.entries(codegen[os].modules)) {
    for (const { name } of methods) yield { module, name, file };
  }
}

function countCommonLetters(one: string, other: string): number {
  let count = 0;
  while (count < one.length && one[count] === other[count]) count++;
  return count;
}

const reverse = (text: string) => [...text].reverse().join('');

/** How many letters lie between what both names begin and end with. */
function countDifferences(one: string, other: string): number {
  const start = countCommonLetters(one, other);
  const end = countCommonLetters(reverse(one.slice(start)), reverse(other.slice(start)));
  return Math.max(one.length, other.length) - start - end;
}

/** `message` is JavaScript's, such as "module.setBadgeCountAsyn is not a function". */
export function explainMissing(message: string, definitions: Definitions, os: Os): string | undefined {
  const called = /(\w+)\)? is not a function/.exec(message)?.[1];
  if (!called) return;
  const similar = [...listFunctions(definitions, os)].find(
    // Short names are like many others.
    ({ name }) => countDifferences(called, name) <= called.length / 6,
  );
  if (similar) return `${called} doesn't exist. ${similar.file} declares ${similar.module}.${similar.name}`;
}
