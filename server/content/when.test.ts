/** @jest-environment node */
import { DateTime } from 'luxon';
import { pastDay, timesOf } from './when';

/** A Wednesday, shortly after noon. */
const now = DateTime.fromISO('2026-03-04T12:30', { zone: 'America/Halifax' });
/**
 * The year is left out, so an expected time pins the year down only through its weekday.
 */
const written = (time: DateTime) => time.toFormat('ccc d MMM HH:mm');

// Noon has passed at 12:30, so "next Wednesday 12:00" moves on to 11 March, while "Wednesday 7:15
// pm" is still to come on 4 March.
test.each([
  ['next Sunday 10:00 to 11:15', 'Sun 8 Mar 10:00', 'Sun 8 Mar 11:15'],
  ['next Wednesday 12:00', 'Wed 11 Mar 12:00', 'Wed 11 Mar 13:00'],
  ['Wednesday 7:15 pm', 'Wed 4 Mar 19:15', 'Wed 4 Mar 20:15'],
  ['Friday in 2 weeks 18:00 to Sunday 14:00', 'Fri 20 Mar 18:00', 'Sun 22 Mar 14:00'],
  ['in 10 days 22:00 to 1:00', 'Sat 14 Mar 22:00', 'Sun 15 Mar 01:00'],
  ['24 December 17:00', 'Thu 24 Dec 17:00', 'Thu 24 Dec 18:00'],
  ['next Saturday', 'Sat 7 Mar 00:00', 'Sat 7 Mar 00:00'],
  ['next Friday to Sunday', 'Fri 6 Mar 00:00', 'Sun 8 Mar 00:00'],
])('"%s" is one time', (when, start, end) => {
  const times = timesOf(when, now);
  expect(times.map(time => [written(time.start), written(time.end)])).toEqual([[start, end]]);
  expect(times[0]!.allDay).toBe(!when.includes(':'));
});

// The window runs from 25 February to 13 May. It holds eleven Sundays, 1 March to 10 May, but only
// three first Saturdays and three last Fridays.
test.each([
  ['every Sunday 10:00', ['Sun 1 Mar 10:00', 'Sun 8 Mar 10:00', 'Sun 15 Mar 10:00'], 11],
  ['every first Saturday 9:00', ['Sat 7 Mar 09:00', 'Sat 4 Apr 09:00', 'Sat 2 May 09:00'], 3],
  ['every last Friday 20:00', ['Fri 27 Feb 20:00', 'Fri 27 Mar 20:00', 'Fri 24 Apr 20:00'], 3],
])('"%s" comes again', (when, first, count) => {
  const times = timesOf(when, now);
  expect(times.slice(0, 3).map(time => written(time.start))).toEqual(first);
  expect(times).toHaveLength(count);
});

test('every other week stays the same week from whichever day it is seen', () => {
  const seen = (days: number) =>
    timesOf('every other Thursday 12:00', now.plus({ days })).map(it => written(it.start));
  // Ten days on is the following calendar week, so a count that started from the present week
  // would flip here. Both views have to share 26 March.
  expect(seen(0)).toContain(seen(10)[1]);
  expect(seen(0)).toHaveLength(6);
});

test.each([
  [1, '2026-03-01'],
  [3, '2026-02-15'],
  ['2021-04-04', '2021-04-04'],
])('the past day %s', (past, day) => {
  expect(pastDay(past, now).toISODate()).toBe(day);
});

test('"1" on a Sunday is the Sunday before', () => {
  expect(pastDay(1, DateTime.fromISO('2026-03-08T15:00')).toISODate()).toBe('2026-03-01');
});

test.each([
  'next Sonday 10:00',
  'every fifth Sunday 9:00',
  'next Sunday 25:00',
  'next Friday to whenever',
  '',
])('"%s" is refused', when => {
  // `toThrow` with a string looks for a part of the message, so the quoted words after it aren't
  // compared.
  expect(() => timesOf(when, now)).toThrow("can't read the time");
});
