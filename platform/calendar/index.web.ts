// Web implementation of the calendar: the simulated phone keeps the entries, and its panel lists them.
import { phone } from '@/platform/simulated/phone';
import { storedCalendars } from './storedCalendars';

export const Calendar = storedCalendars({
  read: () => phone.state.left.calendarEntries ?? [],
  write: calendarEntries => phone.leave({ calendarEntries }),
  ask: (call, ...args) => phone.ask('calendar', call, ...args),
});
