import { formatWallClockDateTime } from '@/hmt/kit/format/dates';
import {
  getMarkedDays,
  getStoredSelection,
  isValid,
  pressDay,
  type Selection,
  switchTime,
} from './selection';

const press = (...days: string[]): Selection => days.reduce(pressDay, { includeTime: false });

const show = ({ start, end, includeTime }: Selection) =>
  [start && formatWallClockDateTime(start), end && formatWallClockDateTime(end), includeTime && 'with time']
    .filter(Boolean)
    .join(' ');

const at = (day: string, time: string) => `${day}T${time}`;
const days = (from: string, to: string) => `${at(from, '00:00:00.000')} ${at(to, '23:59:59.999')}`;

test.each([
  ['one day', ['2027-03-12'], days('2027-03-12', '2027-03-12')],
  ['the same day again', ['2027-03-12', '2027-03-12'], days('2027-03-12', '2027-03-12')],
  ['a later day', ['2027-03-12', '2027-03-15'], days('2027-03-12', '2027-03-15')],
  ['a day of the next year', ['2027-12-30', '2028-01-02'], days('2027-12-30', '2028-01-02')],
  ['an earlier day', ['2027-03-12', '2027-03-10'], days('2027-03-10', '2027-03-10')],
  ['a day of the period', ['2027-03-12', '2027-03-15', '2027-03-13'], days('2027-03-13', '2027-03-13')],
])('pressing %s', (_, pressed, expected) => {
  expect(show(press(...pressed))).toBe(expected);
});

test.each([
  [9, at('2027-03-12', '09:00:00.000'), at('2027-03-12', '10:00:00.000')],
  [23, at('2027-03-12', '23:00:00.000'), at('2027-03-12', '23:59:00.000')],
])('a time included at %s o’clock stays on the day, and can be left out again', (hour, start, end) => {
  const timed = switchTime(press('2027-03-12'), true, hour);
  expect(show(timed)).toBe(`${start} ${end} with time`);
  expect(show(switchTime(timed, false, hour))).toBe(days('2027-03-12', '2027-03-12'));
  expect(show(pressDay(timed, '2027-03-13'))).toBe(days('2027-03-12', '2027-03-13'));
});

test.each([
  ['2027-03-12T14:00:00-04:00', '2027-03-12T16:00:00-04:00', true, true],
  ['2027-03-12T00:00:00-04:00', '2027-03-12T23:59:59-04:00', false, true],
  // The clocks change on the 14th.
  ['2027-03-12T00:00:00-04:00', '2027-03-15T23:59:59-03:00', false, true],
  ['2027-03-12T16:00:00-04:00', '2027-03-12T14:00:00-04:00', true, false],
])('a stored one from %s to %s: with time %s, valid %s', (start, end, includeTime, valid) => {
  const selection = getStoredSelection({ start, end });
  expect([selection.includeTime, isValid(selection)]).toEqual([includeTime, valid]);
});

test('each day is marked by its place in the period', () => {
  const [first, middle, last, only] = [
    { startingDay: true, endingDay: false },
    { startingDay: false, endingDay: false },
    { startingDay: false, endingDay: true },
    { startingDay: true, endingDay: true },
  ];
  expect(getMarkedDays('2027-02-27', '2027-03-01')).toEqual({
    '2027-02-27': first,
    '2027-02-28': middle,
    '2027-03-01': last,
  });
  expect(getMarkedDays('2027-03-12', '2027-03-10')).toEqual({ '2027-03-12': only });
  expect(getMarkedDays()).toEqual({});
});
