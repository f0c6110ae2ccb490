// Who was at an occurrence of an event, and who may have been.
import type { AttendanceIndividual, AttendeesContent } from '@/hmt/core/apiTypes/attendanceRecords';
import { moduleFactory } from '@/hmt/core/entities/moduleFactory';
import { createRelationalId, getRelationalSchemaOptions } from '@/hmt/core/entities/relationalId';
import { individualModule } from '@/hmt/core/records/individualModule';
import type { OccurrenceParams } from './attendanceModule';

declare module '@/hmt/core/entities/schema' {
  interface EntityRecords {
    attendanceIndividual: AttendanceIndividual;
  }
}

export const PEOPLE_PER_PAGE = 100;

const { create, createSchema, getList, post } = moduleFactory;
const individualId = createRelationalId(['individualId', 'eventId']);

/** The occurrence is in the URL, since it tells the lists apart. */
const candidatesUrl = ({ eventId, occurrence }: OccurrenceParams) =>
  `events/${eventId}/attendance/candidates?occurrence=${occurrence}`;
const attendeesUrl = ({ eventId, occurrence }: OccurrenceParams) =>
  `events/${eventId}/attendance/${occurrence}/attendees`;

export const attendanceIndividualModule = create()(
  createSchema(
    'attendanceIndividual',
    { individual: individualModule.schema },
    getRelationalSchemaOptions(individualId),
  ),
  {
    getAttendanceCandidates: getList((of: OccurrenceParams) => ({
      url: candidatesUrl(of),
      params: { perPage: PEOPLE_PER_PAGE },
    })),
    searchAttendanceCandidates: getList(
      ({ name, ...of }: OccurrenceParams & { name?: string }) => ({
        url: candidatesUrl(of),
        params: { name },
      }),
      'search',
    ),
    getAttendance: getList((of: OccurrenceParams) => ({
      url: attendeesUrl(of),
      params: { perPage: PEOPLE_PER_PAGE },
    })),
    /** Replaces the whole list. */
    updateAttendance: post(({ individualIds, ...of }: OccurrenceParams & AttendeesContent) => ({
      url: attendeesUrl(of),
      data: { individualIds },
    })),
  },
);
