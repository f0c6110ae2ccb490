const minute = 60;
const hour = 60 * minute;
const day = 24 * hour;

const units = [
  ['y', 365 * day],
  ['w', 7 * day],
  ['d', day],
  ['h', hour],
  ['m', minute],
] as const;

/** The age of a time in Unix seconds, such as "8h": rounded down, and at least "1m". Empty without a time. */
export function getRelativeTimestamp(publishedTime: number): string {
  if (!publishedTime || !Number.isFinite(publishedTime)) return '';
  const age = Date.now() / 1000 - publishedTime;
  const unit = units.find(([, seconds]) => age >= seconds);
  return unit ? `${Math.floor(age / unit[1])}${unit[0]}` : '1m';
}
