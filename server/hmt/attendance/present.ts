// Turns reports and attendees into the records that replies hold.
import type { AttendanceIndividual, AttendanceSummary } from '@/hmt/core/apiTypes/attendanceRecords';
import { presentOccurrence } from '@/server/hmt/events/present';
import type { SeriesOccurrence } from '@/server/hmt/events/series';
import type { Event } from '@/server/hmt/events/state';
import { presentPerson } from '@/server/hmt/people/present';
import type { Person } from '@/server/hmt/people/state';
import type { Viewing } from '@/server/hmt/route';
import { reportOn } from './state';

export function presentSummary(event: Event, occurrence: SeriesOccurrence): AttendanceSummary {
  // Takes the attendees out, since a summary carries no list of people; they have routes of their
  // own. A date without a report gets the defaults of `reportOn`, with the status NOT_REPORTED.
  const { attendees: _, ...report } = reportOn(event, occurrence.day);
  return { ...presentOccurrence(event, occurrence), ...report };
}

/**
 * The id joins person and event, as in "12:34". It leaves out the date, so the same person has the
 * same id on each date of a series.
 */
export const presentAttendee = (viewing: Viewing, { id }: Event, person: Person): AttendanceIndividual => ({
  id: `${person.id}:${id}`,
  individualId: person.id,
  eventId: id,
  individual: presentPerson(viewing, person),
});
