// Parses times such as 'next Sunday 10:00 to 11:15', relative to a given moment.
import { DateTime } from 'luxon';
import type { Past, When } from './source';

/**
 * Both ends are in the zone of the moment that was given. Without a clock time they are midnights,
 * and the end is the start of the last day, not the midnight after it: "next Friday to Sunday"
 * ends on Sunday at 00:00.
 */
export interface Time {
  start: DateTime;
  end: DateTime;
  allDay: boolean;
  /** One of many: every Sunday, every first Saturday. */
  repeats: boolean;
}

type IsDay = (day: DateTime) => boolean;

/**
 * The order counts: index + 1 is luxon's weekday, from 1 for Monday to 7 for Sunday. An unknown
 * name has index -1 and so gives 0, which the callers take as no match. `months` works the same
 * way.
 */
const weekdays = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday'];
const months = [
  ...['january', 'february', 'march', 'april', 'may', 'june', 'july'],
  ...['august', 'september', 'october', 'november', 'december'],
];
/**
 * The index is the number of full weeks before the day in its month: days 1 to 7 give 0, days 8 to
 * 14 give 1.
 */
const nth = ['first', 'second', 'third', 'fourth'];

/** Repeating events reach from last week, so that yesterday's links hold, to ten weeks ahead. */
const repeatsFrom = -7;
const repeatsUntil = 70;

const unreadable = (words: string) => new Error(`can't read the time "${words}"`);

/**
 * Numbers the weeks without ever starting again at new year, so that odd and even keep
 * alternating. 1 January 1970 was a Thursday, and the 3 makes the number change on Mondays: Sunday
 * 4 January is day 3 and gives 0, Monday 5 January is day 4 and gives 1.
 */
const weekOf = (day: DateTime) => Math.floor((Date.UTC(day.year, day.month - 1, day.day) / 864e5 + 3) / 7);

function repeated(words: string): IsDay | undefined {
  const [, which, name] = /^every (?:(\w+) )?(\w+)$/.exec(words) ?? [];
  if (name === 'day' && !which) return () => true;
  const weekday = weekdays.indexOf(name ?? '') + 1;
  if (!weekday) return undefined;
  if (!which) return day => day.weekday === weekday;
  if (which === 'other') return day => day.weekday === weekday && weekOf(day) % 2 === 0;
  // True when a week later would be in the next month: in a February of 28 days, 27 + 7 is past
  // 28, but 20 + 7 isn't.
  if (which === 'last') return day => day.weekday === weekday && day.day + 7 > day.daysInMonth!;
  const place = nth.indexOf(which);
  return place < 0 ? undefined : day => day.weekday === weekday && Math.floor((day.day - 1) / 7) === place;
}

function single(words: string): { isDay: IsDay; weeksLater?: number } | undefined {
  const [, name, weeks] = /^(?:next )?(\w+)(?: in (\d+) weeks?)?$/.exec(words) ?? [];
  const weekday = weekdays.indexOf(name ?? '') + 1;
  // The weeks are added only after `findDay` has found the weekday: from Wednesday 4 March,
  // "friday in 2 weeks" finds 6 March and becomes 20 March.
  if (weekday) return { isDay: day => day.weekday === weekday, weeksLater: Number(weeks ?? 0) };
  const [, date, monthName] = /^(\d{1,2}) (\w+)$/.exec(words) ?? [];
  const month = months.indexOf(monthName ?? '') + 1;
  if (month) return { isDay: day => day.month === month && day.day === Number(date) };
  return undefined;
}

function fixedDay(words: string, today: DateTime): DateTime | undefined {
  if (words === 'today') return today;
  if (words === 'tomorrow') return today.plus({ days: 1 });
  const [, count, unit] = /^in (\d+) (day|week)s?$/.exec(words) ?? [];
  if (count) return today.plus({ [`${unit}s`]: Number(count) });
  const date = DateTime.fromISO(words, { zone: today.zone });
  return date.isValid ? date : undefined;
}

/** The first day from `from` on that fits the words and passes the test. */
function findDay(words: string, from: DateTime, isRight: IsDay): DateTime | undefined {
  // A fixed day skips the `isRight` test, so "today 9:00" stays today even after nine.
  const fixed = fixedDay(words, from);
  if (fixed) return fixed;
  const wanted = single(words);
  if (!wanted) return undefined;
  // Four years reach the next 29 February in the usual leap cycle. A date that no month has, such
  // as "31 february", ends the loop without a match.
  for (let ahead = 0; ahead <= 4 * 366; ahead++) {
    const day = from.plus({ days: ahead });
    if (wanted.isDay(day) && isRight(day)) return day.plus({ weeks: wanted.weeksLater ?? 0 });
  }
  return undefined;
}

interface Moment {
  day: string;
  clock?: { hour: number; minute: number };
}

function split(words: string): Moment {
  // Without a clock time the pattern fails and all the words are the day. With nothing but a clock
  // time, as in "1:00", the day is an empty string, which `endOf` relies on.
  const [, day = words, hour, minute, half] = /^(.*?) ?(\d{1,2}):(\d{2})(?: ?(am|pm))?$/.exec(words) ?? [];
  if (hour === undefined) return { day };
  // The remainder turns 12 am into 0 and keeps 12 pm at 12, while 7 pm becomes 19.
  const hours = half ? (Number(hour) % 12) + (half === 'pm' ? 12 : 0) : Number(hour);
  if (hours > 23 || Number(minute) > 59) throw unreadable(words);
  return { day, clock: { hour: hours, minute: Number(minute) } };
}

function endOf(start: DateTime, from: Moment, to: Moment | undefined, words: string): DateTime {
  if (!to) return from.clock ? start.plus({ hours: 1 }) : start;
  const clock = to.clock ?? { hour: 0, minute: 0 };
  if (to.day) {
    // Searched from the start's day rather than from today, so that the Sunday after Friday 20
    // March is 22 March.
    const day = findDay(to.day, start.startOf('day'), () => true);
    if (!day) throw unreadable(words);
    return day.set(clock);
  }
  const end = start.set(clock);
  // An end that isn't after the start belongs to the next day: 22:00 to 1:00 ends the following
  // morning.
  return end > start ? end : end.plus({ days: 1 });
}

export function timesOf(when: When, now: DateTime): Time[] {
  const [first = '', last] = when.toLowerCase().split(' to ');
  const from = split(first);
  const to = last === undefined ? undefined : split(last);
  const today = now.startOf('day');
  const allDay = !from.clock;
  const at = (day: DateTime, repeats: boolean): Time => {
    const start = day.set(from.clock ?? {});
    return { start, end: endOf(start, from, to, when), allDay, repeats };
  };

  const isDay = repeated(from.day);
  if (isDay) {
    const found: Time[] = [];
    for (let ahead = repeatsFrom; ahead <= repeatsUntil; ahead++) {
      const day = today.plus({ days: ahead });
      if (isDay(day)) found.push(at(day, true));
    }
    return found;
  }
  // A start at this very moment counts as past, and the search goes on to the next fitting day. An
  // event without a clock time can still be today.
  const day = findDay(from.day, today, it => allDay || it.set(from.clock!) > now);
  if (!day) throw unreadable(when);
  return [at(day, false)];
}

/** Noon of a past day: 1 is last Sunday, 2 the one before. */
export function pastDay(past: Past, now: DateTime): DateTime {
  const noon = now.startOf('day').set({ hour: 12 });
  // Wednesday is 3, so 1 goes back 3 days and 3 goes back 3 + 14 = 17. Sunday's 7 leaves 0, which
  // `||` turns into a whole week, so that the present day is never the answer.
  if (typeof past === 'number') return noon.minus({ days: (now.weekday % 7 || 7) + 7 * (past - 1) });
  const date = DateTime.fromISO(past, { zone: now.zone });
  if (!date.isValid) throw unreadable(past);
  return date.set({ hour: 12 });
}
