// Recurrence rules in words.
import type { EventRecurrence } from '@/hmt/core/apiTypes/eventRecords';
import {
  EventDate,
  EventRecurMonthlyByDay,
  EventRecurrenceDay,
  EventRecurrenceFrequency,
} from '@/hmt/core/apiTypes/events';
import { formatDate } from '@/hmt/kit/format/dates';
import { ordinalize } from '@/lib/ordinalize';

/** As the server sends it, or as the event form holds it. */
type RuleTexts = { [Field in keyof EventRecurrence]: EventRecurrence[Field] | string | null };

const units: Record<string, string> = {
  [EventRecurrenceFrequency.Daily]: 'day',
  [EventRecurrenceFrequency.Weekly]: 'week',
  [EventRecurrenceFrequency.MonthlyByDate]: 'month',
  [EventRecurrenceFrequency.MonthlyByDay]: 'month',
};

const weekdayNames: Record<EventRecurrenceDay, string> = {
  [EventRecurrenceDay.Sunday]: 'Sunday',
  [EventRecurrenceDay.Monday]: 'Monday',
  [EventRecurrenceDay.Tuesday]: 'Tuesday',
  [EventRecurrenceDay.Wednesday]: 'Wednesday',
  [EventRecurrenceDay.Thursday]: 'Thursday',
  [EventRecurrenceDay.Friday]: 'Friday',
  [EventRecurrenceDay.Saturday]: 'Saturday',
};
const weekdayCodes = Object.keys(weekdayNames) as EventRecurrenceDay[];

const positionNames: Record<EventRecurMonthlyByDay, string> = {
  [EventRecurMonthlyByDay.First]: '1st',
  [EventRecurMonthlyByDay.Second]: '2nd',
  [EventRecurMonthlyByDay.Third]: '3rd',
  [EventRecurMonthlyByDay.Fourth]: '4th',
  [EventRecurMonthlyByDay.Last]: 'last',
};

function getDays(frequency: string, modifier: string): string[] {
  switch (frequency) {
    case EventRecurrenceFrequency.Weekly: {
      const codes = modifier.split(' ');
      return weekdayCodes.filter(code => codes.includes(code)).map(code => weekdayNames[code]);
    }
    case EventRecurrenceFrequency.MonthlyByDate:
      return Number(modifier) ? [`the ${ordinalize(Number(modifier))}`] : [];
    case EventRecurrenceFrequency.MonthlyByDay:
      return [...modifier.matchAll(/(\d[+-]) ([A-Z]{2})/g)].flatMap(([, position, code]) => {
        const name = positionNames[position as EventRecurMonthlyByDay];
        const weekday = weekdayNames[code as EventRecurrenceDay];
        return name && weekday ? `the ${name} ${weekday}` : [];
      });
    default:
      return [];
  }
}

const joinWords = (words: string[]) =>
  words.length < 2 ? words.join('') : `${words.slice(0, -1).join(', ')} and ${words.at(-1)}`;

/** Such as "Every 2 weeks on Monday and Friday, until March 4, 2027". Empty without a rule that it knows. */
export function formatRecurrence(rule: RuleTexts | null | undefined): string {
  const unit = units[rule?.frequency ?? ''];
  if (!rule || !unit) return '';
  const interval = Number(rule.interval) || 1;
  const days = joinWords(getDays(String(rule.frequency), String(rule.frequencyModifier ?? '')));
  const end = String(rule.end ?? '');
  const isEndless = formatDate(end, 'yyyyMMdd') === EventDate.DefaultRecurEndDate;
  const lastDay = isEndless ? '' : formatDate(end, 'MMMM d, yyyy');
  return [
    interval === 1 ? `Every ${unit}` : `Every ${interval} ${unit}s`,
    days && ` on ${days}`,
    lastDay && `, until ${lastDay}`,
  ].join('');
}
