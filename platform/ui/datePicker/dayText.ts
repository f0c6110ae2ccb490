// Converts between a date and the "1990-03-05" of a date input. `toISOString` and `new Date(text)` would use UTC,
// and so be a day off in some time zones.

const pad = (number: number, length: number) => String(number).padStart(length, '0');

export const toDayText = (date: Date) =>
  `${pad(date.getFullYear(), 4)}-${pad(date.getMonth() + 1, 2)}-${pad(date.getDate(), 2)}`;

export const fromDayText = (text: string) => new Date(`${text}T00:00`);
