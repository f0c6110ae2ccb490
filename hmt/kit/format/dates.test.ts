import { formatDate, formatStandardDate, parseISOString } from './dates';

test.each([
  ['2021-03-05', 'd MMMM yyyy', undefined, '5 March 2021'],
  ['2024-07-01T22:30:00Z', 'EEEE, p', undefined, 'Monday, 7:30 PM'],
  ['2024-07-01T22:30:00Z', 'EEE h a zzz', 'America/Los_Angeles', 'Mon 3 PM PDT'],
  ['2024-07-07', 'i:HH:mm', undefined, '7:00:00'],
  ['20311231T000000', 'MMM d, yyyy', undefined, 'Dec 31, 2031'],
  ['2024-07-07', "MMM 'pip'", undefined, 'Jul pip'],
  ['soon', 'd', undefined, ''],
  [null, 'd', undefined, ''],
])('%s as "%s" in %s is "%s"', (date, pattern, zone, text) => {
  expect(formatDate(date, pattern, zone)).toBe(text);
});

test('dates are parsed as local ones', () => {
  const christmas = new Date(2020, 11, 25);
  expect(parseISOString('2020-12-25')).toEqual(christmas);
  expect(parseISOString(christmas)).toBe(christmas);
  expect(formatStandardDate(christmas)).toBe('25 December 2020');
});
