// Two calendars whose entries are kept as plain data: those of the simulated phone and of tests.
import { newUuid } from '@/platform/uuid';
import type { CalendarEntry, DeviceCalendar, DeviceCalendars, NewCalendarEntry } from './types';

export interface StoredEntry extends NewCalendarEntry {
  id: string;
  calendarId: string;
}

export const calendars = [
  { id: '1', title: 'This phone', source: 'This phone' },
  { id: '2', title: 'Family', source: 'hannah@example.org' },
] as const satisfies DeviceCalendar[];

interface Store {
  read(): StoredEntry[];
  write(entries: StoredEntry[]): void;
  /** Throws if the phone doesn't let the app do it. */
  ask(call: string, ...args: unknown[]): void;
}

const at = (text: string) => Date.parse(text);

/** A repeating entry is in every time from its start until its series ends. */
function isBetween({ start, end, rule }: StoredEntry, from: string, to: string): boolean {
  const last = rule ? (rule.end ?? to) : end;
  return at(start) < at(to) && at(last) > at(from);
}

const present = ({ id, title, start, end }: StoredEntry): CalendarEntry => ({ id, title, start, end });

export const storedCalendars = ({ read, write, ask }: Store): DeviceCalendars => ({
  async list() {
    ask('list');
    return [...calendars];
  },
  async getDefault() {
    ask('getDefault');
    return calendars[0];
  },
  async addEntry(calendarId, entry) {
    ask('addEntry', calendarId, entry);
    if (!calendars.some(({ id }) => id === calendarId))
      throw new Error(`There is no calendar "${calendarId}"`);
    const added = { ...entry, id: newUuid(), calendarId };
    write([...read(), added]);
    return added.id;
  },
  async removeEntry(id) {
    ask('removeEntry', id);
    write(read().filter(entry => entry.id !== id));
  },
  async listEntries(calendarId, from, to) {
    ask('listEntries', calendarId, from, to);
    return read()
      .filter(entry => entry.calendarId === calendarId && isBetween(entry, from, to))
      .map(present);
  },
});
