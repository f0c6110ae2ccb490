// Converts between a date and the "1990-03-05" of a date input or the "19:30" of a time input. `toISOString` and
// `new Date(text)` would use UTC, and so be a day off in some time zones.

const pad = (number: number, length = 2) => String(number).padStart(length, '0');

export const toDayText = (date: Date) =>
  `${pad(date.getFullYear(), 4)}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;

export const toTimeText = (date: Date) => `${pad(date.getHours())}:${pad(date.getMinutes())}`;

/** That day, at the time of day of `time`. */
export function fromDayText(text: string, time: Date): Date {
  const [year = 0, month = 0, day = 0] = text.split('-').map(Number);
  const date = new Date(time);
  date.setFullYear(year, month - 1, day);
  return date;
}

/** That time, on the day of `day`. */
export function fromTimeText(text: string, day: Date): Date {
  const [hours = 0, minutes = 0] = text.split(':').map(Number);
  const date = new Date(day);
  date.setHours(hours, minutes, 0, 0);
  return date;
}
