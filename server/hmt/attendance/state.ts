// Who came to groups' events. Each event keeps the reports on its own occurrences.
import type { AttendanceContent } from '@/hmt/core/apiTypes/attendanceRecords';
import type { EventAttendanceStatus } from '@/hmt/core/apiTypes/events';
import { type Church, formatDay } from '@/server/hmt/church';
import { addDays, expandSeries, type Series, type SeriesOccurrence } from '@/server/hmt/events/series';
import type { Event } from '@/server/hmt/events/state';

export interface Report extends Omit<AttendanceContent, 'status'> {
  status: EventAttendanceStatus;
  /** The ids of the people. */
  attendees: ReadonlySet<number>;
}

/** By the day of the occurrence, "yyyy-MM-dd". */
export type Reports = Map<string, Report>;

const missing: Report = {
  status: 'NOT_REPORTED',
  visitors: 0,
  notes: '',
  prayerRequests: '',
  emailTo: 'NONE',
  attendees: new Set(),
};

type Reported = Pick<Event, 'reports'>;

export const reportOn = ({ reports }: Reported, day: string): Report => reports.get(day) ?? missing;

export function changeReport(event: Reported, day: string, changes: Partial<Report>): void {
  event.reports.set(day, { ...reportOn(event, day), ...changes });
}

/** The first attendee shows that the group has met. */
export function setAttendees(event: Reported, day: string, attendees: ReadonlySet<number>): void {
  const { status } = reportOn(event, day);
  const hasMet = status === 'NOT_REPORTED' && attendees.size > 0;
  changeReport(event, day, { attendees, status: hasMet ? 'MET' : status });
}

/** In order. */
export const reportedDays = ({ reports }: Reported): string[] =>
  [...reports].flatMap(([day, { status }]) => (status === 'NOT_REPORTED' ? [] : day)).sort();

export const hasStarted = (church: Church, { start }: SeriesOccurrence): boolean =>
  Date.parse(start) <= church.now().getTime();

/** Those that have started within the last year. */
export function pastOccurrences(church: Church, { series }: { series: Series }): SeriesOccurrence[] {
  const today = formatDay(church.now(), series);
  return expandSeries(series, addDays(today, -365), today).filter(it => hasStarted(church, it));
}
