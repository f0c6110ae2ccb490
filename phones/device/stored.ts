// What a subject keeps on the phone, beside the app's own files.
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Settings } from '@/phones/types';

export interface Stored<Value> {
  value: Value;
  save(): void;
}

/** It outlives a restart. */
export function openStored<Value>({ folder }: Settings, name: string, initial: Value): Stored<Value> {
  const file = join(folder, `${name}.json`);
  const stored: Stored<Value> = {
    value: existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : initial,
    save: () => writeFileSync(file, JSON.stringify(stored.value)),
  };
  return stored;
}
