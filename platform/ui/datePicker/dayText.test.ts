import { fromDayText, toDayText } from './dayText';

test.each([
  ['1900-01-02', [1900, 0, 2]],
  ['2000-02-29', [2000, 1, 29]],
  ['1990-12-31', [1990, 11, 31]],
] as const)('%s is that local day from its first to its last minute', (text, [year, month, day]) => {
  expect(fromDayText(text)).toEqual(new Date(year, month, day));
  expect(toDayText(new Date(year, month, day))).toBe(text);
  expect(toDayText(new Date(year, month, day, 23, 59))).toBe(text);
});
