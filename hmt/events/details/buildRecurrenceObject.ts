// The rule of an event for the phone's calendar.
import type { GroupEvent } from '@/hmt/core/apiTypes/eventRecords';
import { EventDate, EventRecurrenceDay, EventRecurrenceFrequency } from '@/hmt/core/apiTypes/events';
import { toDateTime } from '@/hmt/kit/format/dates';
import { isAndroid } from '@/hmt/kit/style/platform';
import { convertToInt } from '@/lib/convertToInt';
import type { CalendarRule } from '@/platform/calendar/types';

const { Daily, Weekly, MonthlyByDate, MonthlyByDay } = EventRecurrenceFrequency;

const frequencies: Record<string, CalendarRule['frequency'] | undefined> = {
  [Daily]: 'daily',
  [Weekly]: 'weekly',
  [MonthlyByDate]: 'monthly',
  [MonthlyByDay]: 'monthly',
};

const weekdays: string[] = Object.values(EventRecurrenceDay);

/** "MO WE", or "1+ SU 1- FR" with positions. */
const getWeekdays = (modifier: string) =>
  [...modifier.matchAll(/(?:(\d)([+-]) )?([A-Z]{2})/g)]
    .map(([, position, sign, code = '']) => ({
      weekday: weekdays.indexOf(code) + 1,
      ...(position && { position: Number(`${sign}${position}`) }),
    }))
    .filter(({ weekday }) => weekday > 0);

function getDays(frequency: string, modifier: string): Pick<CalendarRule, 'weekdays' | 'monthDays'> {
  if (frequency === Weekly || frequency === MonthlyByDay) return { weekdays: getWeekdays(modifier) };
  const day = convertToInt(modifier, 0);
  return frequency === MonthlyByDate && day ? { monthDays: [day] } : {};
}

/**
 * Undefined for an event that is saved as a single date. The last day ends at midnight in the event's time zone.
 * Android's calendar ignores the days of a rule, so an event on "the first Friday" would land on other weekdays.
 */
export function buildRecurrenceObject(
  { recurs, recurrence }: Pick<GroupEvent, 'recurs' | 'recurrence'>,
  timezone?: string,
): CalendarRule | undefined {
  const frequency = frequencies[recurrence?.frequency ?? ''];
  if (!recurs || !recurrence || !frequency) return undefined;
  if (isAndroid() && recurrence.frequency === MonthlyByDay) return undefined;
  const isEndless = !recurrence.end || recurrence.end === EventDate.DefaultRecurEndDateWithTime;
  const lastDay = toDateTime(recurrence.end, timezone).endOf('day');
  return {
    frequency,
    interval: convertToInt(recurrence.interval, 1),
    ...(!isEndless && { end: lastDay.toISO() ?? undefined }),
    ...getDays(recurrence.frequency, recurrence.frequencyModifier ?? ''),
  };
}
