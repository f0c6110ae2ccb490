// Logic shared by all calendar implementations: times are whole Unix seconds, and a failure means "not
// saved".
import { DateTime } from 'luxon';
import type { CalendarBridge, CalendarEvent } from './types';

export type TimedEvent = Omit<CalendarEvent, 'start_time' | 'end_time'> & {
  start_time: number;
  end_time: number;
};

const toUnixSeconds = (text: string) => Math.floor(DateTime.fromISO(text).toSeconds());

export const savingCalendar = (save: (event: TimedEvent) => Promise<boolean>): CalendarBridge => ({
  async createEvent(event) {
    const start_time = toUnixSeconds(event.start_time);
    const end_time = toUnixSeconds(event.end_time);
    try {
      if (Number.isNaN(start_time + end_time)) throw new Error('The event has no readable start and end');
      return await save({ ...event, start_time, end_time });
    } catch (error) {
      console.warn('The event could not be added to the calendar', error);
      return false;
    }
  },
});
