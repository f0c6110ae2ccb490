/*
 * Checks which days a series falls on and which instants those days give. The first table compares
 * starts and ends with their offsets around the clock changes in Halifax, the second just the days
 * that a rule picks, and the last test covers excluded days and rules that seldom or never fit.
 * The dates are fixed in 2027, where the clocks change on 14 March and 7 November, so the expected
 * weekdays hold for that year alone.
 */
import type { EventRecurrenceFrequency } from '@/hmt/core/apiTypes/events';
import { expandSeries, nextOccurrence, type Series } from './series';

interface Rule {
  every: EventRecurrenceFrequency;
  on?: string;
  interval?: number;
  until?: string;
}

/**
 * An end of five characters, such as '21:00', falls on the start's day; a longer one is taken as
 * it is, year included. What a rule leaves out becomes interval 1 or null.
 */
const series = (start: string, end: string, rule?: Rule, excluded: string[] = []): Series => ({
  start: `2027-${start}:00`,
  end: end.length > 5 ? end : `2027-${start.slice(0, 5)}T${end}:00`,
  timezone: 'America/Halifax',
  rule: rule
    ? {
        frequency: rule.every,
        interval: rule.interval ?? 1,
        modifier: rule.on ?? null,
        until: rule.until ?? null,
      }
    : null,
  excluded,
});

/**
 * It starts on the day before the change, so that the short day is reached by repeating.
 */
const allDay = { ...series('03-13T00:00', '00:00', { every: 'D' }), end: '2027-03-13T23:59:59.999' };

// On 14 March 02:30 doesn't exist and becomes 03:30. The end, 03:15, would then come first, so the
// length of 45 minutes is added to the start: 04:15. On 7 November the start takes the first
// 01:30, at -03:00, and the end is at -04:00, so the event lasts an hour longer than its clock
// times suggest.
test.each<[string, Series, from: string, to: string, [start: string, end: string][]]>([
  [
    'a weekly event keeps its time when the clocks change',
    series('03-08T19:00', '21:00', { every: 'W', on: 'MO' }),
    '03-08',
    '03-15',
    [
      ['2027-03-08T19:00:00-04:00', '2027-03-08T21:00:00-04:00'],
      ['2027-03-15T19:00:00-03:00', '2027-03-15T21:00:00-03:00'],
    ],
  ],
  [
    'a time that is skipped moves on, and takes along an end that it would pass',
    series('03-01T02:30', '03:15', { every: 'D' }),
    '03-14',
    '03-14',
    [['2027-03-14T03:30:00-03:00', '2027-03-14T04:15:00-03:00']],
  ],
  [
    'a time that comes twice is the first',
    series('11-01T01:30', '04:00', { every: 'D' }),
    '11-07',
    '11-07',
    [['2027-11-07T01:30:00-03:00', '2027-11-07T04:00:00-04:00']],
  ],
  [
    'an all-day event fills a day of 23 hours',
    allDay,
    '03-14',
    '03-14',
    [['2027-03-14T00:00:00-04:00', '2027-03-14T23:59:59.999-03:00']],
  ],
  [
    'an event may end on the next day',
    series('03-13T22:00', '2027-03-14T06:00:00'),
    '03-01',
    '03-31',
    [['2027-03-13T22:00:00-04:00', '2027-03-14T06:00:00-03:00']],
  ],
])('%s', (_, event, from, to, expected) => {
  const occurrences = expandSeries(event, `2027-${from}`, `2027-${to}`);
  expect(occurrences.map(({ start, end }) => [start, end])).toEqual(expected);
});

// With an interval of 2 from Wednesday 6 January, Sunday the 10th already belongs to the week that
// is left out, so the 17th is next. 26 February is both the fourth and the last Friday, yet is
// listed once.
test.each<[string, start: string, Rule, to: string, days: string]>([
  [
    'weeks begin on Sunday',
    '01-06',
    { every: 'W', on: 'SU WE', interval: 2 },
    '01-31',
    '01-06 01-17 01-20 01-31',
  ],
  ['shorter months are skipped', '01-31', { every: 'MD', on: '31' }, '05-31', '01-31 03-31 05-31'],
  ['a day is taken once', '01-22', { every: 'MP', on: '4+ FR 1- FR' }, '02-28', '01-22 01-29 02-26'],
  ['every second day', '02-27', { every: 'D', interval: 2 }, '03-05', '02-27 03-01 03-03 03-05'],
  ['every third month', '01-03', { every: 'MP', on: '1+ SU', interval: 3 }, '08-01', '01-03 04-04 07-04'],
  ['the first day that fits', '01-06', { every: 'W', on: 'MO' }, '01-20', '01-11 01-18'],
  [
    'the end day is included',
    '01-04',
    { every: 'W', on: 'MO', until: '2027-01-18' },
    '02-28',
    '01-04 01-11 01-18',
  ],
  ['it ended before it began', '01-06', { every: 'W', on: 'MO', until: '2027-01-10' }, '02-28', ''],
])('%s', (_, start, rule, to, days) => {
  // The range opens before each series does, so a day ahead of the start would show up here.
  const event = series(`${start}T10:00`, '11:00', rule);
  const found = expandSeries(event, '2026-12-01', `2027-${to}`).map(({ day }) => day.slice(5));
  expect(found.join(' ')).toBe(days);
  // The first five characters are the first expected day, or nothing if there is none.
  expect(nextOccurrence(event)?.day.slice(5) ?? '').toBe(days.slice(0, 5));
});

test('excluded days are left out, and the next occurrence can be far away', () => {
  const mondays = series('01-04T10:00', '11:00', { every: 'W', on: 'MO' }, ['2027-01-04', '2027-01-18']);
  expect(expandSeries(mondays, '2027-01-01', '2027-01-25').map(({ day }) => day)).toEqual([
    '2027-01-11',
    '2027-01-25',
  ]);
  expect(nextOccurrence(mondays, '2027-01-12')?.day).toBe('2027-01-25');
  // An interval of 12 from February leaves just Februaries, so the search must get as far as 2028.
  // April has no 31st, so the next one has to give up.
  const leapDays = series('02-28T10:00', '11:00', { every: 'MD', on: '29', interval: 12 });
  expect(nextOccurrence(leapDays)?.day).toBe('2028-02-29');
  const never = series('04-01T10:00', '11:00', { every: 'MD', on: '31', interval: 12 });
  expect(nextOccurrence(never)).toBeUndefined();
});
