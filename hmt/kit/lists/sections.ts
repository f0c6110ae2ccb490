// Sections of a list, and the rows that they become: FlashList has none.
import type { ReactElement } from 'react';
import type { ColorValue } from '@/hmt/kit/style/families';

export interface Section<Entry = unknown> {
  title: string;
  /** Needed if the title changes, such as with a count: the rows then stay what they are. */
  id?: string;
  data: readonly Entry[];
  /** Its place among the sections. */
  index?: number;
  /** A button at the end of the header. */
  rightText?: string;
  rightTextColor?: ColorValue;
  rightTextOnPress?: () => void;
  /** Replaces the list's cell in this section. */
  renderItem?(info: { item: Entry; index: number; section: Section<Entry> }): ReactElement | null;
}

interface SortByFields<Item> {
  /** The texts of these fields are joined and compared. */
  sortPath: keyof Item | readonly (keyof Item)[];
  order?: 'asc' | 'desc';
}

type Sort<Item> = SortByFields<Item> | ((a: Item, b: Item) => number);

function getComparison<Item>(sort: Sort<Item>): (a: Item, b: Item) => number {
  if (typeof sort === 'function') return sort;
  const { sortPath, order } = sort;
  const fields = Array.isArray(sortPath) ? (sortPath as readonly (keyof Item)[]) : [sortPath as keyof Item];
  const textOf = (item: Item) => fields.map(field => item[field] ?? '').join('');
  const direction = order === 'desc' ? -1 : 1;
  return (a, b) => {
    const [first, second] = [textOf(a), textOf(b)];
    if (first === second) return 0;
    return first < second ? -direction : direction;
  };
}

/** Groups records by title. The sections are in the order in which their titles first occur. */
export function getSectionListSections<Item, Entry>(
  items: readonly Item[],
  getTitle: (item: Item) => string,
  getEntry: (item: Item) => Entry,
  sort?: Sort<Item>,
): (Section<Entry> & { index: number; data: Entry[] })[] {
  const sorted = sort ? [...items].sort(getComparison(sort)) : items;
  const sections = new Map<string, Section<Entry> & { index: number; data: Entry[] }>();
  for (const item of sorted) {
    const title = getTitle(item);
    const section = sections.get(title) ?? { title, index: sections.size, data: [] };
    sections.set(title, section);
    section.data.push(getEntry(item));
  }
  return [...sections.values()];
}
