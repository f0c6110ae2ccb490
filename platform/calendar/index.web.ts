// Web implementation of the calendar: the simulated phone keeps the entries, and its panel lists them.
import { phone } from '@/platform/simulated/phone';
import { newUuid } from '@/platform/uuid';
import { savingCalendar, toEntry } from './savingCalendar';
import { calendars, type StoredEntry, storedCalendars } from './storedCalendars';
import type { CalendarBridge } from './types';

const read = () => phone.state.left.calendarEntries ?? [];
const write = (calendarEntries: StoredEntry[]) => phone.leave({ calendarEntries });

export const Calendar: CalendarBridge = {
  ...storedCalendars({ read, write, ask: (call, ...args) => phone.ask('calendar', call, ...args) }),
  ...savingCalendar(async event => {
    phone.ask('calendar', 'createEvent', event);
    write([...read(), { ...toEntry(event), id: newUuid(), calendarId: calendars[0].id }]);
    return true;
  }),
};
