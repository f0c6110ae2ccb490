/*
 * Checks the conversions between dates and input texts in local time, at both ends of a day and
 * across months of different length.
 */
import { fromDayText, fromTimeText, toDayText, toTimeText } from './dateTexts';

test.each([
  ['1900-01-02', [1900, 0, 2]],
  ['2000-02-29', [2000, 1, 29]],
  ['1990-12-31', [1990, 11, 31]],
] as const)('%s is that local day from its first to its last minute', (text, [year, month, day]) => {
  // Starts from the 31st: if only the month were set first, February 31 would roll over into
  // March.
  expect(fromDayText(text, new Date(2024, 0, 31))).toEqual(new Date(year, month, day));
  expect(toDayText(new Date(year, month, day))).toBe(text);
  expect(toDayText(new Date(year, month, day, 23, 59))).toBe(text);
});

test('a chosen day keeps the time of day, and a chosen time the day', () => {
  const supper = new Date(2024, 2, 31, 18, 30, 15);
  expect(fromDayText('2024-02-29', supper)).toEqual(new Date(2024, 1, 29, 18, 30, 15));
  // Choosing a time also clears the seconds, here 15.
  expect(fromTimeText('07:05', supper)).toEqual(new Date(2024, 2, 31, 7, 5));
  expect(toTimeText(new Date(2024, 2, 31, 7, 5))).toBe('07:05');
});
