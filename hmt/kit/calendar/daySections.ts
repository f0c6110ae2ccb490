import { formatDate } from '@/hmt/kit/format/dates';
import { getSectionListSections, type Section } from '@/hmt/kit/lists/sections';

/** A day of the list below a calendar. */
export interface DaySection<Entry = unknown> extends Section<Entry> {
  /** The day, such as "2027-03-08". */
  id: string;
}

/** Groups records by day, in the order of the texts of their starts. The titles are such as "March 8". */
export const getDaySections = <Item extends { start: string }, Entry>(
  items: readonly Item[],
  getEntry: (item: Item) => Entry,
): (DaySection<Entry> & { data: Entry[] })[] =>
  // A start is at the offset of its place, so its text begins with the day there.
  getSectionListSections(items, ({ start }) => start.slice(0, 10), getEntry, { sortPath: 'start' }).map(
    section => ({ ...section, id: section.title, title: formatDate(section.title, 'MMMM d') }),
  );
