// How often an event repeats and on which days, as the form holds it.
import {
  EventRecurMonthlyByDay,
  EventRecurrenceDay,
  EventRecurrenceFrequency,
} from '@/hmt/core/apiTypes/events';
import { parseRuleDays } from '@/hmt/events/model/recurrence';
import { addToClock, getDay, getDayOfMonth, getWeekdayCode } from './clockTimes';
import { type FrequencyModifier, type MonthPosition, useEventField } from './eventFields';
import { type Localize, translateToEnglish } from './localization';

const { Daily, Weekly, MonthlyByDate, MonthlyByDay } = EventRecurrenceFrequency;
const { First, Second, Third, Fourth, Last } = EventRecurMonthlyByDay;

/** The largest interval, and the unit for one and for several. */
export function getRecurrenceIntervalMeta(
  frequency: string,
  localize: Localize = translateToEnglish,
): [largest: number, unit: string, units: string] {
  const [largest, unit] = ({ [Daily]: [2, 'day'], [Weekly]: [4, 'week'] } as const)[frequency] ?? [
    3,
    'month',
  ];
  return [largest, localize(`recur_frequency.${unit}`), localize(`recur_frequency.${unit}_plural`)];
}

/** "2+" on the second Tuesday of a month, even if the month began on a Wednesday. */
const getPosition = (start: string): EventRecurMonthlyByDay =>
  [First, Second, Third, Fourth, Last][Math.ceil(getDayOfMonth(start) / 7) - 1]!;

/** What a start suggests; null for a daily event. */
export function getDefaultFrequencyModifier(
  start: string,
  frequency: string,
  current?: FrequencyModifier,
): FrequencyModifier | null {
  const dayOfWeek = getWeekdayCode(start) as EventRecurrenceDay;
  switch (frequency) {
    case Weekly:
      return [dayOfWeek];
    case MonthlyByDate:
      return getDayOfMonth(start);
    case MonthlyByDay: {
      const second = Array.isArray(current) ? current[1] : undefined;
      // Weekdays have no second row.
      const kept = typeof second === 'object' ? second : { weekOfMonth: null, dayOfWeek: null };
      return [{ weekOfMonth: getPosition(start), dayOfWeek }, kept];
    }
    default:
      return null;
  }
}

/** Takes the modifier of a record. Without one, the start suggests it. */
export function parseFrequencyModifier(frequency: string, text: string, start: string): FrequencyModifier {
  const { dayOfMonth, weekdays } = parseRuleDays(frequency, text);
  if (frequency === MonthlyByDay) return weekdays;
  if (dayOfMonth) return dayOfMonth;
  if (weekdays.length > 0) return weekdays.map(({ dayOfWeek }) => dayOfWeek);
  return getDefaultFrequencyModifier(start, frequency) ?? getDefaultFrequencyModifier(start, Weekly)!;
}

/** Between a change of the frequency and that of the modifier, the form has one of another kind. */
export const listModifiers = <Entry>(modifier: FrequencyModifier): Entry[] => [modifier].flat() as Entry[];

interface Modified {
  recurFrequency: string;
  modifier: FrequencyModifier;
}

const weekdayCodes = Object.values(EventRecurrenceDay);

/** For a request's body. Weekdays are in the week's order, whatever the order in which they were ticked. */
export function serializeFrequencyModifier({ recurFrequency, modifier }: Modified): string | number | null {
  switch (recurFrequency) {
    case Weekly:
      return [...listModifiers<EventRecurrenceDay>(modifier)]
        .sort((a, b) => weekdayCodes.indexOf(a) - weekdayCodes.indexOf(b))
        .join(' ');
    case MonthlyByDate:
      return modifier as number;
    case MonthlyByDay:
      return listModifiers<MonthPosition>(modifier)
        .flatMap(({ weekOfMonth, dayOfWeek }) => [weekOfMonth, dayOfWeek])
        .filter(Boolean)
        .join(' ');
    default:
      return null;
  }
}

/** The first day that a series can end on, so that it has a second date. */
export function getRecurEndMinDate(start: string, frequency: string, interval: number): string {
  const unit = { [Daily]: 'days', [Weekly]: 'weeks', [MonthlyByDate]: 'months', [MonthlyByDay]: 'months' }[
    frequency
  ];
  return getDay(unit ? addToClock(start, { [unit]: interval + 1 }) : start);
}

/** Takes the last day for which attendance was taken: the series can't end before it. */
export function useRecurEndMinDate(lastOccurrenceWithAttendance?: string | null): string {
  const { value: start } = useEventField('start');
  const { value: frequency } = useEventField('recurFrequency');
  const { value: interval } = useEventField('recurInterval');
  return lastOccurrenceWithAttendance || getRecurEndMinDate(start, frequency, interval);
}
