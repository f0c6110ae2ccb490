// In a browser: the panel lists the events that the app has added.
import { phone } from '@/platform/simulated/phone';
import { savingCalendar } from './savingCalendar';

export const Calendar = savingCalendar(async event => {
  phone.ask('calendar', 'createEvent', event);
  return true;
});
