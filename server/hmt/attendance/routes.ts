// Routes on which leaders report who came to their groups' events.
import { z } from 'zod';
import type { AttendanceContent } from '@/hmt/core/apiTypes/attendanceRecords';
import { demand } from '@/server/hmt/actions';
import { occurrenceKey } from '@/server/hmt/events/content';
import { type Event, eventsOf, findOccurrence, groupOf } from '@/server/hmt/events/state';
import { groupActions } from '@/server/hmt/people/rights';
import { type Group, membersOf, nameOf, type Person, sortByName } from '@/server/hmt/people/state';
import { Refusal } from '@/server/hmt/refusal';
import { id, paged, type Route, route, type Viewing } from '@/server/hmt/route';
import { matchesWords } from '@/server/hmt/search';
import { presentAttendee, presentSummary } from './present';
import { changeReport, hasStarted, pastOccurrences, reportOn, setAttendees } from './state';

/**
 * The id is that of an event for `findReported` and that of a group for `findGroup`.
 */
type IdCall = Viewing & { ids: { id: number } };

/**
 * The common entry of the routes on one date. The right is checked before the date, so somebody
 * without it gets the same refusal whether or not the event takes place then. The key may come
 * from the path or the query, as text or as a number, hence `String(key)`.
 */
function findReported(call: IdCall, key: string | number) {
  const { church, ids } = call;
  const event = eventsOf(church).events.find(ids.id);
  demand(groupActions(call, groupOf(church, event)), 'canTakeGroupAttendance');
  const occurrence = findOccurrence(church, event, String(key));
  // Future dates can be neither read nor written, so no report can exist before there was anything
  // to report.
  if (!hasStarted(church, occurrence)) throw new Refusal('INVALID', 'The event hasn’t started yet');
  return { event, occurrence, day: occurrence.day };
}

/**
 * Looks the group up and checks the right in one step. Callers pass its result straight to
 * `listPast`, so no dates are gathered for somebody who may not see them.
 */
function findGroup(call: IdCall): Group {
  const group = call.church.groups.find(call.ids.id);
  demand(groupActions(call, group), 'canTakeGroupAttendance');
  return group;
}

/** The latest first. */
const listPast = ({ church }: Viewing, group: Group) =>
  eventsOf(church)
    .events.filter(({ groupId }) => groupId === group.id)
    .flatMap(event => pastOccurrences(church, event).map(occurrence => ({ event, occurrence })))
    .map(it => ({ ...it, time: Date.parse(it.occurrence.start) }))
    .sort((a, b) => b.time - a.time);

/** By name, without those who were deleted. */
const peopleWith = ({ church }: Viewing, ids: Iterable<number>): Person[] =>
  sortByName([...ids].flatMap(person => church.people.get(person) ?? []));

/** Who is in the group, and who was there without being in it. */
const candidatesFor = ({ church }: Viewing, event: Event, day: string) =>
  new Set([...membersOf(groupOf(church, event)), ...reportOn(event, day).attendees]);

const summaries: Route[] = [
  route('GET groups/{id}/attendance', {}, call =>
    listPast(call, findGroup(call)).map(({ event, occurrence }) => presentSummary(event, occurrence)),
  ),

  route('GET groups/{id}/attendance/needed_count', {}, call => [
    listPast(call, findGroup(call)).filter(
      ({ event, occurrence }) => reportOn(event, occurrence.day).status === 'NOT_REPORTED',
    ).length,
  ]),

  route('GET events/{id}/attendance/{occurrence}', {}, call => {
    // A date that nobody has reported on isn't an error: the summary then has the status
    // NOT_REPORTED and empty fields.
    const { event, occurrence } = findReported(call, call.ids.occurrence);
    return presentSummary(event, occurrence);
  }),

  route(
    'PUT events/{id}/attendance/{occurrence}',
    {
      body: {
        status: z.enum(['MET', 'DID_NOT_MEET']),
        visitors: z.int().nonnegative(),
        notes: z.string(),
        prayerRequests: z.string(),
        emailTo: z.enum(['LEADERS', 'MEMBERS', 'NONE']),
      } satisfies Record<keyof AttendanceContent, z.ZodType>,
    },
    call => {
      const { event, occurrence, day } = findReported(call, call.ids.occurrence);
      // The body has no attendees, and `changeReport` merges it into the existing report, so the
      // list saved through the other route is kept. The summary is made afterwards and shows the
      // new values.
      changeReport(event, day, call.body);
      return presentSummary(event, occurrence);
    },
  ),
];

const attendees: Route[] = [
  route(
    'GET events/{id}/attendance/candidates',
    { query: { occurrence: occurrenceKey, name: z.string().default('') } },
    call => {
      // This route takes the date from the query, unlike the others, which have it in the path.
      const { event, day } = findReported(call, call.query.occurrence);
      const matches = matchesWords(call.query.name);
      // Filters before paging, so that the total counts the matches and not the whole group.
      const found = peopleWith(call, candidatesFor(call, event, day)).filter(it => matches(nameOf(it)));
      return paged(found, call.paging, person => presentAttendee(call, event, person));
    },
  ),

  route('GET events/{id}/attendance/{occurrence}/attendees', {}, call => {
    // Before anything is saved the list is empty, with a total of 0, rather than not found.
    const { event, day } = findReported(call, call.ids.occurrence);
    return paged(peopleWith(call, reportOn(event, day).attendees), call.paging, person =>
      presentAttendee(call, event, person),
    );
  }),

  route(
    'POST events/{id}/attendance/{occurrence}/attendees',
    { body: { individualIds: z.array(id) } },
    call => {
      const { event, day } = findReported(call, call.ids.occurrence);
      // Includes who is already recorded for this date. Otherwise a list with somebody who has
      // since left the group could never be saved again.
      const candidates = candidatesFor(call, event, day);
      // One unknown id refuses the whole list, and as this comes before `setAttendees`, the old
      // list then stays as it was.
      if (!call.body.individualIds.every(person => candidates.has(person))) {
        throw new Refusal('INVALID', 'Somebody isn’t in the group');
      }
      // Replaces the former list: who isn't sent is no longer an attendee. The set drops ids that
      // were sent twice.
      setAttendees(event, day, new Set(call.body.individualIds));
    },
  ),
];

export const attendanceRoutes = [...summaries, ...attendees];
