// Calendar arithmetic on days, which are texts such as "2027-03-08". No time zone is involved.

const dayMs = 24 * 60 * 60 * 1000;
const toText = (time: number) => new Date(time).toISOString().slice(0, 10);

export const addDays = (day: string, count: number): string => toText(Date.parse(day) + count * dayMs);

/** Gives the first day of the month that is so many months away. */
export function addMonths(day: string, count: number): string {
  const [year = 0, month = 1] = day.split('-').map(Number);
  return toText(Date.UTC(year, month - 1 + count, 1));
}

/** The seven days from Sunday on. */
export function getWeek(day: string): string[] {
  const sunday = addDays(day, -new Date(Date.parse(day)).getUTCDay());
  return Array.from({ length: 7 }, (_, weekday) => addDays(sunday, weekday));
}

/** From its first to its last day. */
export interface Period {
  first: string;
  last: string;
}

/** The month or the week of a day. */
export function getPeriod(day: string, view: 'month' | 'week'): Period {
  if (view === 'month') return { first: addMonths(day, 0), last: addDays(addMonths(day, 1), -1) };
  const week = getWeek(day);
  return { first: week[0]!, last: week[6]! };
}

export const isInPeriod = (day: string, { first, last }: Period): boolean => day >= first && day <= last;

const isSameMonth = (day: string, other: string) => day.slice(0, 7) === other.slice(0, 7);

/** The month's weeks. Days of other months are null. */
export function getMonthWeeks(day: string): (string | null)[][] {
  const weeks: (string | null)[][] = [];
  for (let week = getWeek(addMonths(day, 0)); week.some(it => isSameMonth(it, day)); ) {
    weeks.push(week.map(it => (isSameMonth(it, day) ? it : null)));
    week = getWeek(addDays(week[0]!, 7));
  }
  return weeks;
}
