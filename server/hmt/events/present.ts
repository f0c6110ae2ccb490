// Turns events, their occurrences and answers into the records that replies hold.
import type {
  EventOccurrence,
  EventRecurrence,
  GroupEvent,
  IndividualEvent,
} from '@/hmt/core/apiTypes/eventRecords';
import type { EventDate } from '@/hmt/core/apiTypes/events';
import { reportedDays } from '@/server/hmt/attendance/state';
import { presentGroup, presentPerson, presentPictures } from '@/server/hmt/people/present';
import type { Person } from '@/server/hmt/people/state';
import type { Viewing } from '@/server/hmt/route';
import { eventActions } from './rights';
import { formatInZone, type RecurrenceRule, type SeriesOccurrence } from './series';
import { countGuests, type Event, groupOf, keyOf, nextDateOf, placesLeft } from './state';

/**
 * The record's `end` is filled in even for a rule without an `until`, which gets this date.
 */
const endless: EventDate = '20311231T000000';

const presentRule = ({ frequency, interval, modifier, until }: RecurrenceRule): EventRecurrence => ({
  frequency,
  interval,
  frequencyModifier: modifier,
  end: until ?? endless,
});

function presentRegistration({ church, origin }: Viewing, event: Event): GroupEvent['registration'] {
  if (!event.hasForm) return null;
  // A closed form still has its address. The path has to match the pattern in `addTicket` and the
  // address to which the form posts, so a change to one concerns all three.
  return {
    closed: !nextDateOf(church, event) || placesLeft(church, event) <= 0,
    url: `${origin}/hmt/${church.keyword}/forms/${event.id}`,
    formId: event.id,
  };
}

function presentAttendance(event: Event, day: string): GroupEvent['attendance'] {
  const days = reportedDays(event);
  // Days are compared as texts, which works because year, month and day stand in that order. With
  // reports on the 2nd and the 16th, the 9th has none itself but has one before and one after.
  // `at(-1)` is the latest only if `reportedDays` gives them in ascending order.
  return {
    occurrenceHas: days.includes(day),
    occurrenceHasBefore: days.some(other => other < day),
    occurrenceHasAfter: days.some(other => other > day),
    occurrenceLastWith: days.at(-1) ?? null,
  };
}

export function presentEvent(
  viewing: Viewing,
  event: Event,
  { day, start, end }: SeriesOccurrence,
): GroupEvent {
  const { church, origin } = viewing;
  // `setup` and `cleanup` are minutes. With a start at 10:00, a setup of 30 gives 09:30. Null
  // means that there is none and stays null, whereas 0 gives the start itself.
  const { series, setup, cleanup } = event;
  // The owner may no longer be among the people, and then the record holds null.
  const owner = church.people.get(event.ownerId);
  const { canEdit } = eventActions(viewing, event);
  /** So many minutes away from an instant. */
  const shifted = (instant: string, minutes: number) =>
    formatInZone(Date.parse(instant) + minutes * 60_000, series.timezone);
  return {
    id: event.id,
    name: event.name,
    start,
    end,
    recurs: series.rule !== null,
    recurrence: series.rule && presentRule(series.rule),
    description: event.description,
    images: presentPictures(event.pictures, origin),
    address: event.address,
    phone: event.phone,
    owner: owner ? presentPerson(viewing, owner) : null,
    group: presentGroup(viewing, groupOf(church, event)),
    guestCounts: countGuests(church, event),
    invitationSettings: event.invitationSettings,
    registration: presentRegistration(viewing, event),
    attendance: presentAttendance(event, day),
    isFull: placesLeft(church, event) <= 0,
    typeId: event.typeId,
    checkin: event.checkin,
    usesResources: event.usesResources,
    setup: setup === null ? null : shifted(start, -setup),
    cleanup: cleanup === null ? null : shifted(end, cleanup),
    actions: { canEdit },
  };
}

/**
 * The key alone could occur in several events, so the event's id goes in front of it. `occurrence`
 * holds the bare key, which the routes take to find the date again.
 */
export const presentOccurrence = ({ id, name }: Event, occurrence: SeriesOccurrence): EventOccurrence => ({
  id: `${id}:${keyOf(occurrence)}`,
  eventId: id,
  occurrence: keyOf(occurrence),
  start: occurrence.start,
  end: occurrence.end,
  event: { id, name },
});

/** Also of somebody who hasn't answered. */
export function presentAnswer(viewing: Viewing, { id, answers }: Event, person: Person): IndividualEvent {
  // Without an answer the status is null and the quantity 0, which differs from an invitation
  // still open: that has NOT_RESPONDED and 1. The quantity of 0 is also why `additionalGuests`
  // needs its lower limit, as it would be -1 otherwise.
  const { status = null, quantity = 0, comment = '' } = answers.get(person.id) ?? {};
  return {
    id: `${person.id}:${id}`,
    individualId: person.id,
    eventId: id,
    individual: presentPerson(viewing, person),
    status,
    quantity,
    additionalGuests: Math.max(0, quantity - 1),
    comment,
  };
}
