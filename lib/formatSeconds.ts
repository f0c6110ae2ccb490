const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Formats a media time as "m:ss", or as "H:mm:ss" from one hour on. Fractions of a second are dropped. */
export function formatSeconds(seconds: number): string {
  if (!Number.isFinite(seconds)) return '0:00';
  const total = Math.floor(Math.abs(seconds));
  const hours = Math.floor(total / 3600);
  const minutes = Math.floor(total / 60) % 60;
  const leading = hours > 0 ? `${hours}:${twoDigits(minutes)}` : minutes;
  return `${seconds < 0 ? '-' : ''}${leading}:${twoDigits(total % 60)}`;
}
