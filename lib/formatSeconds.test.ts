import { formatSeconds } from './formatSeconds';

test.each([
  [0, '0:00'],
  [59.9, '0:59'],
  [61, '1:01'],
  [3599, '59:59'],
  [3600, '1:00:00'],
  [3725, '1:02:05'],
  [90_000, '25:00:00'],
  [-75, '-1:15'],
  [Number.NaN, '0:00'],
  [Number.NEGATIVE_INFINITY, '0:00'],
])('%d seconds read %s', (seconds, text) => expect(formatSeconds(seconds)).toBe(text));
