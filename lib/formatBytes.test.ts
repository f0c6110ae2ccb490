import { formatBytes } from './formatBytes';

test.each([
  [0, undefined, '0 Bytes'],
  [1023, undefined, '1023 Bytes'],
  [1024, undefined, '1 KB'],
  [1536, undefined, '1.5 KB'],
  [5_000_000, undefined, '4.8 MB'],
  [5_000_000, 2, '4.77 MB'],
  [5_000_000, -1, '5 MB'],
  [1024 ** 3, undefined, '1 GB'],
])('%d bytes with %s decimals read %s', (bytes, decimals, text) =>
  expect(formatBytes(bytes, decimals)).toBe(text),
);
