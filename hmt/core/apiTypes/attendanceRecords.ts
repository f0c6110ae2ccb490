// The server's records of who came to groups' events, as they are sent.
import type { EventAttendanceRecipient, EventAttendanceStatus } from './events';
import type { Individual, NamedRecord } from './records';

/** The body of a report on one occurrence. Who came is sent on its own. */
export interface AttendanceContent {
  status: Exclude<EventAttendanceStatus, 'NOT_REPORTED'>;
  visitors: number;
  notes: string;
  prayerRequests: string;
  emailTo: EventAttendanceRecipient;
}

/** The report on one occurrence. */
export interface AttendanceSummary extends Omit<AttendanceContent, 'status'> {
  /** The event's id and the occurrence, such as "12:20270308". */
  id: string;
  eventId: number;
  /** The day at the campus on which it starts, "yyyyMMdd". */
  occurrence: string;
  status: EventAttendanceStatus;
  /** Instants with the campus's offset. */
  start: string;
  end: string;
  event: NamedRecord;
}

/** Somebody who was at an event, or may have been. */
export interface AttendanceIndividual {
  /** The ids of the person and the event, such as "12:345". */
  id: string;
  individualId: number;
  eventId: number;
  individual?: Individual;
}

/** The body with everybody who came. */
export interface AttendeesContent {
  individualIds: (number | string)[];
}

/** How many occurrences of a group have no report yet. */
export type AttendanceNeededCount = [number];
