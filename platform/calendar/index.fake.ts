import { savingCalendar, type TimedEvent } from './savingCalendar';
import { type StoredEntry, storedCalendars } from './storedCalendars';
import type { CalendarBridge } from './types';

export const fakeCalendar = {
  /** What `createEvent` saved. */
  events: [] as TimedEvent[],
  /** What `addEntry` did. */
  entries: [] as StoredEntry[],
  /** Whether the phone lets the app use its calendars. */
  isAllowed: true,
  reset() {
    fakeCalendar.events = [];
    fakeCalendar.entries = [];
    fakeCalendar.isAllowed = true;
  },
};

export const Calendar: CalendarBridge = {
  ...storedCalendars({
    read: () => fakeCalendar.entries,
    write(entries) {
      fakeCalendar.entries = entries;
    },
    ask(call) {
      if (!fakeCalendar.isAllowed) throw new Error(`The phone refuses ${call}`);
    },
  }),
  ...savingCalendar(async event => {
    if (fakeCalendar.isAllowed) fakeCalendar.events.push(event);
    return fakeCalendar.isAllowed;
  }),
};
