// Serializes a slice: only its persisted fields, with dates as numbers.
import { fromUnixSeconds, toUnixSeconds } from '@/lib/dates';
import { isPlainRecord, memberAt, withMember } from './records';
import type { Path, SavedSlice } from './types';

const rulesOf = (rule: SavedSlice) => (rule === 'whole' ? {} : rule);

export const secretPathsOf = (rule: SavedSlice): Path[] => rulesOf(rule).secrets ?? [];

export function toStored(slice: unknown, rule: SavedSlice): unknown {
  if (!isPlainRecord(slice)) return slice;
  const { keep, dates = [] } = rulesOf(rule);
  let stored = slice;
  if (keep) {
    stored = {};
    for (const path of keep) {
      const member = memberAt(slice, path);
      if (member !== undefined) stored = withMember(stored, path, member);
    }
  }
  for (const path of dates) {
    const date = memberAt(stored, path);
    // An invalid date has no number, and JSON writes null for that.
    if (date instanceof Date) stored = withMember(stored, path, toUnixSeconds(date));
  }
  return stored;
}

export function fromStored(stored: unknown, rule: SavedSlice): unknown {
  if (!isPlainRecord(stored)) return stored;
  const { dates = [], forget = [] } = rulesOf(rule);
  let slice = stored;
  for (const path of dates) {
    const seconds = memberAt(slice, path);
    if (!seconds) continue;
    slice = withMember(slice, path, typeof seconds === 'number' ? fromUnixSeconds(seconds) : undefined);
  }
  for (const path of forget) {
    if (memberAt(slice, path) !== undefined) slice = withMember(slice, path, undefined);
  }
  return slice;
}
