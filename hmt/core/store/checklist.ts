// Which entries of a list are ticked, by id.
import { convertToInt } from '@/lib/convertToInt';
import type { Checklist } from './ducks';

export const createChecklist = (ids: readonly number[]): Checklist =>
  Object.fromEntries(ids.map(id => [id, true]));

const selectedIds = new WeakMap<Checklist, number[]>();

/** In ascending order. The same checklist always gives the same list. */
export function getSelectedChecklistIds(checklist: Checklist): number[] {
  const known = selectedIds.get(checklist);
  if (known) return known;
  const ids = Object.keys(checklist)
    .filter(id => checklist[id])
    .map(id => convertToInt(id, 0));
  selectedIds.set(checklist, ids);
  return ids;
}
