// The needs of groups: each is a list of items that members sign up to bring.
import { type Church, formatDay, kept } from '@/server/hmt/church';
import type { Person } from '@/server/hmt/people/state';
import type { Table } from '@/server/hmt/table';
import { seedNeeds } from './seed';

export interface Need {
  id: number;
  groupId: number;
  name: string;
  /** HTML. */
  description: string;
  coordinatorId: number;
  isPublic: boolean;
}

export interface Item {
  id: number;
  needId: number;
  name: string;
  /** "yyyy-MM-dd" */
  date: string;
  assigneeId: number | null;
}

export interface Needs {
  needs: Table<Need>;
  items: Table<Item>;
}

export const needsOf = kept(seedNeeds);

export const groupOf = ({ groups }: Church, { groupId }: Need) => groups.find(groupId);

/** Sorted by date. */
export const itemsOf = (church: Church, { id }: Need): Item[] =>
  needsOf(church)
    .items.filter(({ needId }) => needId === id)
    .sort((a, b) => a.date.localeCompare(b.date));

/** The items of today and later, in the time zone of the group's campus. */
export function upcomingItemsOf(church: Church, need: Need): Item[] {
  const today = formatDay(church.now(), church.campuses.find(groupOf(church, need).campusId));
  return itemsOf(church, need).filter(({ date }) => date >= today);
}

/** Undefined if nobody has signed up, or if that person was deleted. */
export const assigneeOf = ({ people }: Church, { assigneeId }: Item): Person | undefined =>
  people.get(assigneeId);

export const isOpen = (church: Church, item: Item) => assigneeOf(church, item) === undefined;
