import { savingCalendar, type TimedEvent } from './savingCalendar';

export const fakeCalendar = {
  events: [] as TimedEvent[],
  /** Whether the user lets the app add events. */
  isAllowed: true,
  reset() {
    fakeCalendar.events = [];
    fakeCalendar.isAllowed = true;
  },
};

export const Calendar = savingCalendar(async event => {
  if (fakeCalendar.isAllowed) fakeCalendar.events.push(event);
  return fakeCalendar.isAllowed;
});
