// What Node.js has and the phone's JavaScript engine lacks: global variables, by asking its compiler, and members.
import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Any } from '@/phones/types';
import { hermesc } from '@/scripts/hermesc';

/** The engine adds these when it starts, so the compiler doesn't know them. */
const addedAtStart = ['Intl', 'Iterator', 'Promise', 'WeakRef'];

/** Returns the names that the phone doesn't know. */
export function findMissingGlobals(names: string[]): string[] {
  const folder = mkdtempSync(join(tmpdir(), 'hermes-'));
  try {
    const source = join(folder, 'globals.js');
    writeFileSync(source, ["'use strict';", ...names.map(name => `void ${name};`)].join('\n'));
    const output = ['-emit-binary', '-out', join(folder, 'globals.hbc')];
    const { stderr, status } = spawnSync(hermesc, ['-Wundefined-variable', ...output, source], {
      encoding: 'utf8',
    });
    if (status !== 0) throw new Error(`The compiler failed: ${stderr}`);
    const undeclared = [...stderr.matchAll(/the variable "(\w+)" was not declared/g)].map(
      ([, name]) => name!,
    );
    return undeclared.filter(name => !addedAtStart.includes(name));
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

const intlMembers = ['Collator', 'DateTimeFormat', 'NumberFormat', 'getCanonicalLocales'];

/** The compiler doesn't know these. */
export function removeMissingMembers({
  Array: array,
  Intl: intl,
  Uint8Array: bytes,
}: Record<string, Any>): void {
  for (const { prototype } of [array, Object.getPrototypeOf(bytes)]) delete prototype.toSorted;
  for (const name of Object.getOwnPropertyNames(intl)) if (!intlMembers.includes(name)) delete intl[name];
  for (const { prototype } of [intl.DateTimeFormat, intl.NumberFormat]) {
    delete prototype.formatRange;
    delete prototype.formatRangeToParts;
  }
}
