// `createEvent` of all calendar implementations: times are whole Unix seconds, and a failure means "not saved".
import { DateTime } from 'luxon';
import type { CalendarBridge, CalendarEvent, NewCalendarEntry } from './types';

export type TimedEvent = Omit<CalendarEvent, 'start_time' | 'end_time'> & {
  start_time: number;
  end_time: number;
};

const toUnixSeconds = (text: string) => Math.floor(DateTime.fromISO(text).toSeconds());

export const savingCalendar = (
  save: (event: TimedEvent) => Promise<boolean>,
): Pick<CalendarBridge, 'createEvent'> => ({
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

/** The same event as an entry of a calendar; an all-day one has its dates in UTC. */
export const toEntry = ({ title = '', start_time, end_time, all_day }: TimedEvent): NewCalendarEntry => ({
  title,
  start: new Date(start_time * 1000).toISOString(),
  end: new Date(end_time * 1000).toISOString(),
  ...(all_day && { timezone: 'UTC' }),
});
