// The days and times that a user selects for a blockout date. They are the device's own: no campus takes part.
import { addDays } from '@/hmt/kit/calendar/days';
import { formatISO8601Date, isAllDayRange, parseISOString, toDateTime } from '@/hmt/kit/format/dates';

export interface Selection {
  /** Both are set, or none. */
  start?: Date;
  end?: Date;
  /** Narrows a single day to a part of it. */
  includeTime: boolean;
}

export interface DayMarking {
  startingDay: boolean;
  endingDay: boolean;
}

const startOfDay = (date: Date) => toDateTime(date).startOf('day').toJSDate();
const endOfDay = (date: Date) => toDateTime(date).endOf('day').toJSDate();

export const isOneDay = ({ start, end }: Pick<Selection, 'start' | 'end'>): boolean =>
  start !== undefined && end !== undefined && formatISO8601Date(start) === formatISO8601Date(end);

export const isValid = ({ start, end }: Selection): boolean => Boolean(start && end && end > start);

export function getStoredSelection(stored: { start: string; end: string } | null): Selection {
  if (!stored) return { includeTime: false };
  const [start, end] = [parseISOString(stored.start), parseISOString(stored.end)];
  return { start, end, includeTime: isOneDay({ start, end }) && !isAllDayRange(start, end) };
}

/** After a single day, a later one ends the period. Every other press starts anew. */
export function pressDay(selection: Selection, pressed: string): Selection {
  const { start, includeTime } = selection;
  const day = parseISOString(pressed);
  if (start && isOneDay(selection)) {
    const selected = formatISO8601Date(start);
    if (pressed === selected) return selection;
    if (pressed > selected) return { start: startOfDay(start), end: endOfDay(day), includeTime: false };
  }
  return { start: startOfDay(day), end: endOfDay(day), includeTime };
}

/** An hour after that hour of the day, as a time of the same day: midnight would be on the next one. */
export const getHourEnd = (hour: number): { hour: number; minute: number } =>
  hour < 23 ? { hour: hour + 1, minute: 0 } : { hour: 23, minute: 59 };

/** Starts with an hour of the day, from 0 to 23. Switched off, it is the whole day again. */
export function switchTime({ start, end }: Selection, includeTime: boolean, hour: number): Selection {
  if (!start || !end) return { start, end, includeTime };
  if (!includeTime) return { start: startOfDay(start), end: endOfDay(end), includeTime };
  const at = (date: Date, time: { hour: number; minute?: number }) =>
    toDateTime(date).startOf('day').set(time).toJSDate();
  return {
    start: at(start, { hour }),
    end: at(end, getHourEnd(hour)),
    includeTime,
  };
}

/** Marks the days from `start` to `end`, by day. A period that ends before it starts is its first day. */
export function getMarkedDays(start?: string, end = start): Record<string, DayMarking> {
  const marked: Record<string, DayMarking> = {};
  if (!start || !end) return marked;
  const last = end < start ? start : end;
  for (let day = start; day <= last; day = addDays(day, 1)) {
    marked[day] = { startingDay: day === start, endingDay: day === last };
  }
  return marked;
}
