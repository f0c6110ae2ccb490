// Groups' events, the answers to them and their settings.
import type { CheckinSettings, InvitationSettings } from '@/hmt/core/apiTypes/eventRecords';
import type { EventAttendeeStatus, EventTypeId } from '@/hmt/core/apiTypes/events';
import type { AddressRecord } from '@/hmt/core/apiTypes/records';
import type { Reports } from '@/server/hmt/attendance/state';
import { type Church, formatDay, kept } from '@/server/hmt/church';
import type { Campus, Group, Person, Pictures } from '@/server/hmt/people/state';
import { Refusal } from '@/server/hmt/refusal';
import type { Table } from '@/server/hmt/table';
import { seedEvents } from './seed';
import { nextOccurrence, occurrenceOn, type Series, type SeriesOccurrence } from './series';

export interface Answer {
  status: EventAttendeeStatus;
  /** The places taken, the person's own included. */
  quantity: number;
  comment: string;
  /** Who was invited needs no approval. */
  isInvited: boolean;
  /** What the invitation said, in HTML. */
  message?: string;
}

export interface Event {
  id: number;
  groupId: number;
  /** The organizer. */
  ownerId: number;
  name: string;
  /** HTML. */
  description: string;
  series: Series;
  pictures: Pictures | null;
  address: AddressRecord | null;
  phone: string | null;
  typeId: EventTypeId;
  usesResources: boolean;
  /** In minutes, before its start and after its end; null if the rooms aren't needed longer. */
  setup: number | null;
  cleanup: number | null;
  checkin: CheckinSettings;
  invitationSettings: InvitationSettings;
  /** Whether people sign up with a form on the church's site. */
  hasForm: boolean;
  /** By the person's id. */
  answers: Map<number, Answer>;
  /** Who came. */
  reports: Reports;
  /** The day of the occurrence that was saved last, "yyyy-MM-dd". */
  savedDay?: string;
}

export interface Events {
  events: Table<Event>;
  /** The ids of the attendance groupings that each group has enabled, by the group's id. */
  groupings: Map<number, Set<number>>;
  /** Who may send which event's form, by what the form's address holds. */
  tickets: Map<string, { personId: number; eventId: number }>;
}

export const eventsOf = kept(seedEvents);

export const groupOf = ({ groups }: Church, { groupId }: Event): Group => groups.find(groupId);

const campusOf = (church: Church, event: Event): Campus =>
  church.campuses.find(groupOf(church, event).campusId);

/** Without those of people who were deleted. */
export const answersTo = ({ people }: Church, { answers }: Event): { person: Person; answer: Answer }[] =>
  [...answers].flatMap(([id, answer]) => {
    const person = people.get(id);
    return person ? { person, answer } : [];
  });

export function countGuests(church: Church, event: Event) {
  const answers = answersTo(church, event).map(({ answer }) => answer);
  const withStatus = (status: EventAttendeeStatus) => answers.filter(answer => answer.status === status);
  return {
    going: withStatus('GOING').reduce((sum, { quantity }) => sum + quantity, 0),
    maybe: withStatus('MAYBE').length,
    notGoing: withStatus('NOT_GOING').length,
    notResponded: withStatus('NOT_RESPONDED').length,
  };
}

/** Infinite without a limit; negative if the limit was lowered later. */
export const placesLeft = (church: Church, event: Event): number =>
  (event.invitationSettings.attendMaxQuantity || Number.POSITIVE_INFINITY) - countGuests(church, event).going;

export const nextDateOf = (church: Church, event: Event): SeriesOccurrence | undefined =>
  nextOccurrence(event.series, formatDay(church.now(), campusOf(church, event)));

/** By its key, such as "20270308"; without one, the next occurrence, or the first if all are over. */
export function findOccurrence(church: Church, event: Event, key?: string | null): SeriesOccurrence {
  const { series } = event;
  const found = key
    ? occurrenceOn(series, key.replace(/(....)(..)(..)/, '$1-$2-$3'))
    : (nextDateOf(church, event) ?? nextOccurrence(series));
  if (!found) throw new Refusal('NOT_FOUND', 'The event doesn’t take place on that day');
  return found;
}

export const keyOf = ({ day }: SeriesOccurrence): string => day.replaceAll('-', '');

export function deleteEvent(church: Church, event: Event): void {
  const { events, tickets } = eventsOf(church);
  for (const [ticket, { eventId }] of tickets) if (eventId === event.id) tickets.delete(ticket);
  events.delete(event);
}

/** An event without any other date goes with it. */
export function deleteOccurrence(church: Church, event: Event, { day }: SeriesOccurrence): void {
  event.series = { ...event.series, excluded: [...event.series.excluded, day] };
  event.reports.delete(day);
  if (!nextOccurrence(event.series)) deleteEvent(church, event);
}
