// Web implementation of the calendar: the simulator's panel lists the added events.
import { phone } from '@/platform/simulated/phone';
import { savingCalendar } from './savingCalendar';

export const Calendar = savingCalendar(async event => {
  phone.ask('calendar', 'createEvent', event);
  return true;
});
