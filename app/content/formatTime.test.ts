/** @jest-environment node */
import { formatTime } from './formatTime';

beforeAll(() => jest.useFakeTimers({ now: new Date('2018-06-01T12:00:00Z') }));
afterAll(() => jest.useRealTimers());

// Tests run in Halifax, four hours behind UTC in November.
test.each([
  ['2018-11-21T12:00:00Z', '2018-11-21T13:00:00Z', false, '8:00 AM - 9:00 AM\nWednesday, November 21'],
  [Date.UTC(2018, 10, 21, 12), null, false, '8:00 AM\nWednesday, November 21'],
  ['2018-11-21T00:00:00Z', null, true, 'All day\nWednesday, November 21'],
  ['2019-01-06T14:30:00Z', null, false, '10:30 AM\nSunday, January 6, 2019'],
  [
    '2018-11-23T22:00:00Z',
    '2018-11-25T16:00:00Z',
    false,
    'Friday, November 23, 6:00 PM -\nSunday, November 25, 12:00 PM',
  ],
  ['soon', null, false, ''],
])('from %s to %s, all day: %s', (start_time, end_time, all_day, text) => {
  expect(formatTime({ start_time, end_time, all_day })).toBe(text);
});
