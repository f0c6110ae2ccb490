// Expands series of events. Everything is reckoned in calendar days and clock times, and only the result in
// instants, so that an event keeps its time when the clocks change.
import { IANAZone } from 'luxon';
import type { EventRecurrenceFrequency } from '@/hmt/core/apiTypes/events';

export interface RecurrenceRule {
  frequency: EventRecurrenceFrequency;
  interval: number;
  /** As in the app's `EventRecurrence`: "MO WE", "15" or "1+ SU 3+ WE"; null for a daily one. */
  modifier: string | null;
  /** The last day, "yyyy-MM-dd"; null for an endless series. */
  until: string | null;
}

/** Without an offset, such as "2027-03-08T19:00:00". */
export interface ClockTimes {
  start: string;
  end: string;
}

/** It begins on the first day from its start on that fits the rule. */
export interface Series extends ClockTimes {
  /** An IANA name, such as "America/Halifax". */
  timezone: string;
  /** Null for an event that takes place once. */
  rule: RecurrenceRule | null;
  /** Days on which it doesn't take place, "yyyy-MM-dd". */
  excluded: readonly string[];
}

export interface SeriesOccurrence {
  /** On which it starts, "yyyy-MM-dd". */
  day: string;
  /** Instants with their offset, such as "2027-03-08T19:00:00-04:00". */
  start: string;
  end: string;
}

const minuteMs = 60_000;
const dayMs = 24 * 60 * minuteMs;

/** Days are counted from 1 January 1970, a Thursday. */
const toNumber = (day: string) => Date.parse(day.slice(0, 10)) / dayMs;
const toText = (day: number) => new Date(day * dayMs).toISOString().slice(0, 10);

export const addDays = (day: string, count: number): string => toText(toNumber(day) + count);

/** How many days one is after another. */
export const daysFrom = (from: string, to: string): number => toNumber(to) - toNumber(from);

const weekdays = ['SU', 'MO', 'TU', 'WE', 'TH', 'FR', 'SA'];
const weekdayOf = (day: number) => weekdays[(((day + 4) % 7) + 7) % 7]!;
const weekOf = (day: number) => Math.floor((day + 4) / 7);

function inMonth(day: number) {
  const date = new Date(day * dayMs);
  const month = date.getUTCFullYear() * 12 + date.getUTCMonth();
  return { month, date: date.getUTCDate(), isLastWeek: new Date((day + 7) * dayMs).getUTCDate() <= 7 };
}

/** Whether a day fits the rule of a series that starts on another. */
function createMatcher({ frequency, interval, modifier }: RecurrenceRule, first: number) {
  const isInTurn = (units: number) => units % interval === 0;
  const parts = modifier?.split(' ') ?? [];
  const { month: firstMonth } = inMonth(first);
  switch (frequency) {
    case 'D':
      return (day: number) => isInTurn(day - first);
    case 'W':
      return (day: number) => parts.includes(weekdayOf(day)) && isInTurn(weekOf(day) - weekOf(first));
    case 'MD':
      return (day: number) => {
        const { month, date } = inMonth(day);
        return date === Number(modifier) && isInTurn(month - firstMonth);
      };
    case 'MP': {
      const positions = parts.flatMap((part, index) =>
        index % 2 === 0 ? `${part} ${parts[index + 1]}` : [],
      );
      return (day: number) => {
        const { month, date, isLastWeek } = inMonth(day);
        const weekday = weekdayOf(day);
        const isMeant =
          positions.includes(`${Math.ceil(date / 7)}+ ${weekday}`) ||
          (isLastWeek && positions.includes(`1- ${weekday}`));
        return isMeant && isInTurn(month - firstMonth);
      };
    }
  }
}

function daysBetween(
  { start, rule, excluded }: Series,
  from: number,
  to: number,
  limit = Infinity,
): string[] {
  const first = toNumber(start);
  const isMatch = rule ? createMatcher(rule, first) : (day: number) => day === first;
  const until = rule ? rule.until : start;
  const last = until ? Math.min(to, toNumber(until)) : to;
  const days: string[] = [];
  for (let day = Math.max(from, first); day <= last && days.length < limit; day++) {
    if (!isMatch(day)) continue;
    const text = toText(day);
    if (!excluded.includes(text)) days.push(text);
  }
  return days;
}

const format = (instant: number, offset: number) => {
  const clock = new Date(instant + offset * minuteMs).toISOString().replace(/(\.000)?Z$/, '');
  const minutes = Math.abs(offset);
  const [hour, minute] = [Math.floor(minutes / 60), minutes % 60].map(it => String(it).padStart(2, '0'));
  return `${clock}${offset < 0 ? '-' : '+'}${hour}:${minute}`;
};

/**
 * The instant of a clock time. Of a time that comes twice it is the first, and a time that is skipped moves on by
 * what is skipped. Luxon's own choice depends on today's offset.
 */
function locate(clock: string, timezone: string): number {
  const zone = IANAZone.create(timezone);
  const asUtc = Date.parse(`${clock}Z`);
  const before = zone.offset(asUtc - dayMs);
  const earlier = asUtc - before * minuteMs;
  if (zone.offset(earlier) === before) return earlier;
  const after = zone.offset(asUtc + dayMs);
  const later = asUtc - after * minuteMs;
  return zone.offset(later) === after ? later : earlier;
}

/** An instant with the offset that the zone has then. */
export const formatInZone = (instant: number, timezone: string): string =>
  format(instant, IANAZone.create(timezone).offset(instant));

/** The same clock times, beginning on another day. */
export const moveTo = (day: string, { start, end }: ClockTimes): ClockTimes => ({
  start: `${day}${start.slice(10)}`,
  end: `${addDays(day, toNumber(end) - toNumber(start))}${end.slice(10)}`,
});

function at(series: Series, day: string): SeriesOccurrence {
  const { timezone } = series;
  const clock = moveTo(day, series);
  const start = locate(clock.start, timezone);
  const end = locate(clock.end, timezone);
  // A start that has moved on past the end takes the end along.
  const length = Date.parse(`${series.end}Z`) - Date.parse(`${series.start}Z`);
  return {
    day,
    start: formatInZone(start, timezone),
    end: formatInZone(end < start ? start + length : end, timezone),
  };
}

/** The days from one to another on which an occurrence starts, both included. */
export const daysOf = (series: Series, from: string, to: string): string[] =>
  daysBetween(series, toNumber(from), toNumber(to));

/** The occurrences that start from one day to another, "yyyy-MM-dd", both included. */
export const expandSeries = (series: Series, from: string, to: string): SeriesOccurrence[] =>
  daysOf(series, from, to).map(day => at(series, day));

export const occurrenceOn = (series: Series, day: string): SeriesOccurrence | undefined =>
  expandSeries(series, day, day)[0];

/** Every rule that has a date has one in this time: the longest wait is for 29 February. */
const longestWait = 9 * 366;

/** From a day on, or the very first one. */
export function nextOccurrence(series: Series, from = series.start): SeriesOccurrence | undefined {
  const begin = Math.max(toNumber(from), toNumber(series.start));
  const [day] = daysBetween(series, begin, begin + longestWait, 1);
  return day === undefined ? undefined : at(series, day);
}
