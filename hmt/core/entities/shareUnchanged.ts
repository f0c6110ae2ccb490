import { isPlainRecord } from '@/platform/savedState/records';

/**
 * The new value with every part that equals the old one's replaced by the old one's. Reloading unchanged data then
 * re-renders nothing.
 */
export function shareUnchanged<Value>(before: unknown, after: Value): Value {
  if (before === after) return after;
  if (Array.isArray(before) && Array.isArray(after)) {
    const shared = after.map((entry, index) => shareUnchanged(before[index], entry));
    const isSame = before.length === after.length && shared.every((entry, index) => entry === before[index]);
    return (isSame ? before : shared) as Value;
  }
  if (!isPlainRecord(before) || !isPlainRecord(after)) return after;
  const names = Object.keys(after);
  const shared = Object.fromEntries(names.map(name => [name, shareUnchanged(before[name], after[name])]));
  const isSame =
    names.length === Object.keys(before).length &&
    names.every(name => name in before && shared[name] === before[name]);
  return (isSame ? before : shared) as Value;
}
