// What is measured in each church, and the most work that it may be.
import { church as northgate } from '@/server/churches/northgate/church';
import type { Row } from './table';

export interface Church {
  name: string;
  campus?: string;
  /** The title of Home's first card. */
  card: string;
  /** The first row of the tab "Talks". */
  row: string;
  /** The lists from there to the item. */
  path: string[];
  item: string;
  /** Only the item's own page has it. */
  itemText: string;
  bounds: Record<'start' | 'tab' | 'item', Row['bounds']>;
}

export const newPhoneBounds: Row['bounds'] = {
  Calls: 105_000,
  Modules: 850,
  'Tasks in a row': 10,
  'Timers among them, ms': 0,
};

const start = { Calls: 179_000, Modules: 1030, 'Tasks in a row': 30, 'Calls until idle': 610_000 };

const newestTalk = northgate.home![0]!.of;

export const churches: Church[] = [
  {
    name: 'Lighthouse',
    campus: 'Harbour',
    card: 'There is a chair for you',
    row: 'Room at the Table',
    path: ['Room at the Table'],
    item: 'Five yoke of oxen',
    itemText: 'Three people can’t come to supper',
    bounds: {
      start,
      tab: { Calls: 158_000, Modules: 150 },
      item: { Calls: 133_000, Modules: 90, 'Tasks in a row': 25 },
    },
  },
  {
    name: 'Northgate',
    card: newestTalk,
    row: newestTalk,
    path: [],
    item: newestTalk,
    itemText: 'LISTEN',
    bounds: {
      start,
      tab: { Calls: 174_000, Modules: 150 },
      item: { Calls: 115_000, Modules: 50, 'Tasks in a row': 25 },
    },
  },
];
