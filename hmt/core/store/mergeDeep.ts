import { isPlainRecord, type PlainRecord } from '@/platform/savedState/records';

/** Lays the changes over the value: nested records are merged, lists and all other values are replaced. */
export function mergeDeep<Value>(value: Value, changes: unknown): Value {
  if (!isPlainRecord(value) || !isPlainRecord(changes)) return changes as Value;
  const merged: PlainRecord = { ...value };
  for (const [name, change] of Object.entries(changes)) merged[name] = mergeDeep(merged[name], change);
  return merged as Value;
}
