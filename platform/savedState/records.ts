// Immutable get and set by path on plain objects.
import type { Path } from './types';

export type PlainRecord = Record<string, unknown>;

export function isPlainRecord(value: unknown): value is PlainRecord {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === null || Object.getPrototypeOf(prototype) === null;
}

export function memberAt(value: unknown, path: Path): unknown {
  let member = value;
  for (const name of path.split('.')) member = isPlainRecord(member) ? member[name] : undefined;
  return member;
}

/** With `undefined` the member is left out. Records on the way are made where there are none. */
export function withMember(record: PlainRecord, path: Path, value: unknown): PlainRecord {
  const [name, ...rest] = path.split('.') as [string, ...string[]];
  const changed = { ...record };
  if (rest.length > 0) {
    const inner = record[name];
    changed[name] = withMember(isPlainRecord(inner) ? inner : {}, rest.join('.'), value);
  } else if (value === undefined) {
    delete changed[name];
  } else {
    changed[name] = value;
  }
  return changed;
}

/** Lays what was stored over the initial value, member by member; lists, dates and texts are replaced. */
export function layOver(initial: unknown, stored: unknown): unknown {
  if (!isPlainRecord(initial) || !isPlainRecord(stored)) return stored;
  const names = Object.keys(initial);
  if (names.length === 0) return stored;
  const result: PlainRecord = { ...initial, ...stored };
  for (const name of names) {
    if (Object.hasOwn(stored, name)) result[name] = layOver(initial[name], stored[name]);
  }
  return result;
}
