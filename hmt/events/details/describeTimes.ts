import { formatDate, formatShortTime, isAllDayRange, OWN_OFFSET, toDateTime } from '@/hmt/kit/format/dates';

/** When an event takes place, in two lines. One of several days names the first and the last. */
export function describeTimes(start: string, end: string): [string, string] {
  const formatDay = (time: string) => formatDate(time, 'EEEE, MMMM d, yyyy', OWN_OFFSET);
  const formatTime = (time: string) => formatShortTime(time, OWN_OFFSET);
  // A party that ends after midnight still belongs to its evening.
  const lastsDays = toDateTime(end).diff(toDateTime(start), 'hours').hours > 24;
  if (!lastsDays) return [formatDay(start), `${formatTime(start)}-${formatTime(end)}`];
  if (isAllDayRange(start, end, OWN_OFFSET)) return [`${formatDay(start)} –`, formatDay(end)];
  return [`${formatDay(start)}, ${formatTime(start)} –`, `${formatDay(end)}, ${formatTime(end)}`];
}
