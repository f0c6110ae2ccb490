import { type StoredEntry, storedCalendars } from './storedCalendars';

export const fakeCalendar = {
  entries: [] as StoredEntry[],
  /** Whether the phone lets the app use its calendars. */
  isAllowed: true,
  reset() {
    fakeCalendar.entries = [];
    fakeCalendar.isAllowed = true;
  },
};

export const Calendar = storedCalendars({
  read: () => fakeCalendar.entries,
  write(entries) {
    fakeCalendar.entries = entries;
  },
  ask(call) {
    if (!fakeCalendar.isAllowed) throw new Error(`The phone refuses ${call}`);
  },
});
