import { calendars, type StoredEntry } from '@/platform/calendar/storedCalendars';
import type { CalendarRule } from '@/platform/calendar/types';
import { usePhone } from '@/simulator/usePhone';
import { Section } from './controls';

const units = { daily: 'day', weekly: 'week', monthly: 'month' };

const describeRule = ({ frequency, interval }: CalendarRule) =>
  interval === 1 ? `every ${units[frequency]}` : `every ${interval} ${units[frequency]}s`;

const format = (date: string, timeZone: string | undefined, options: Intl.DateTimeFormatOptions) =>
  new Intl.DateTimeFormat('en', { timeZone, ...options }).format(new Date(date));

function describe({ title, start, timezone, rule }: StoredEntry) {
  const parts = [title, format(start, timezone, { dateStyle: 'medium', timeStyle: 'short' })];
  if (rule) parts.push(describeRule(rule));
  if (rule?.end) parts.push(`until ${format(rule.end, timezone, { dateStyle: 'medium' })}`);
  return parts.join(', ');
}

export function CalendarSection() {
  const { calendarEntries = [] } = usePhone().state.left;
  return (
    <Section title="In its calendars" hint={calendarEntries.length > 0 ? undefined : 'Nothing yet.'}>
      {calendars.map(({ id, title }) => {
        const entries = calendarEntries.filter(({ calendarId }) => calendarId === id);
        if (entries.length === 0) return null;
        return (
          <div key={id}>
            <h4>{title}</h4>
            <ul className="asked">
              {entries.map(entry => (
                <li key={entry.id}>{describe(entry)}</li>
              ))}
            </ul>
          </div>
        );
      })}
    </Section>
  );
}
