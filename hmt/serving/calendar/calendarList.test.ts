import type { AssignmentStatus } from '@/hmt/core/apiTypes/serving';
import { getCalendarMarkedDates, getCalendarSections } from './calendarList';

const assignment = (id: string, start: string, status: AssignmentStatus = 'PENDING') => ({
  id,
  status,
  event: { id: 1, name: '', start, end: start },
});
const blockout = (id: number, first: string, last: string) => ({
  id,
  start: `${first}T00:00:00`,
  end: `${last}T23:59:59`,
});

/** The days of the bands in one line: "[" begins one, and "]" ends it. */
function showBands(...periods: [first: number, last: number][]) {
  const pad = (day: number) => `2027-03-${String(day).padStart(2, '0')}`;
  const marked = getCalendarMarkedDates(
    [],
    periods.map(([first, last], id) => blockout(id, pad(first), pad(last))),
  );
  return Object.keys(marked)
    .sort()
    .map(day => {
      const { startingDay, endingDay } = marked[day]!.blockoutDate!;
      return `${startingDay ? '[' : ''}${Number(day.slice(8))}${endingDay ? ']' : ''}`;
    })
    .join(' ');
}

test.each<[string, [number, number][], string]>([
  ['one day', [[4, 4]], '[4]'],
  ['an end before the start', [[4, 2]], '[4]'],
  [
    'two that overlap',
    [
      [1, 3],
      [2, 5],
    ],
    '[1 2 3 4 5]',
  ],
  [
    'the same, the later one first',
    [
      [2, 5],
      [1, 3],
    ],
    '[1 2 3 4 5]',
  ],
  [
    'one within another',
    [
      [1, 5],
      [2, 3],
    ],
    '[1 2 3 4 5]',
  ],
  [
    'two that touch',
    [
      [1, 3],
      [4, 6],
    ],
    '[1 2 3] [4 5 6]',
  ],
])('the bands of %s', (_, periods, expected) => {
  expect(showBands(...periods)).toBe(expected);
});

test('a day has a status for each of its assignments, and its part of the band', () => {
  const marked = getCalendarMarkedDates(
    [
      assignment('1', '2027-03-07T09:00:00-04:00', 'DECLINED'),
      assignment('2', '2027-03-07T11:00:00-04:00'),
      // On the device's clock it is already the 8th.
      assignment('3', '2027-03-07T22:00:00-08:00', 'ACCEPTED'),
    ],
    [blockout(1, '2027-03-07', '2027-03-07')],
  );
  expect(marked).toEqual({
    '2027-03-07': {
      assignmentStatuses: ['DECLINED', 'PENDING', 'ACCEPTED'],
      blockoutDate: { startingDay: true, endingDay: true },
    },
  });
});

test('the list is in the order of the days that it shows, and tells an assignment from a blockout date with the same id', () => {
  const sections = getCalendarSections(
    [
      assignment('15', '2027-03-07T11:00:00-04:00'),
      assignment('16', '2027-03-07T09:00:00-04:00'),
      // A later instant than the blockout date's start.
      assignment('17', '2027-02-27T21:00:00-08:00'),
    ],
    [blockout(15, '2027-02-28', '2027-03-02')],
  );
  expect(sections.map(({ title, data }) => [title, data.map(({ key }) => key)])).toEqual([
    ['February 27', ['17-0']],
    ['February 28', ['15-1']],
    ['March 7', ['16-0', '15-0']],
  ]);
});
