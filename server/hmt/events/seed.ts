// Creates the events of the demo's groups.
import { DateTime } from 'luxon';
import type { EventAttendeeStatus } from '@/hmt/core/apiTypes/events';
import { calendar as lighthouse } from '@/server/churches/lighthouse/congregation/calendar';
import { calendar as northgate } from '@/server/churches/northgate/calendar';
import { escapeHtml } from '@/server/content/article';
import { timesOf } from '@/server/content/when';
import { seedReports } from '@/server/hmt/attendance/seed';
import type { Church } from '@/server/hmt/church';
import { createPeopleIndex, peopleOfGroups } from '@/server/hmt/groups/seed';
import type { GroupPeople } from '@/server/hmt/groups/source';
import { type Group, named } from '@/server/hmt/people/state';
import { Table } from '@/server/hmt/table';
import { addDays, type ClockTimes, moveTo, type Series } from './series';
import type { Calendar, EventSource, Meeting } from './source';
import type { Answer, Event, Events } from './state';

/**
 * By the church's keyword, which has to be here: seedEvents calls what it finds without a check,
 * so another keyword throws before any event is made.
 */
const sources: Record<string, (groups: GroupPeople[]) => Calendar> = { lighthouse, northgate };

/** How long ago series began. */
const age = 12 * 7;

/**
 * In minutes. It stands in only for a missing length, since `??` would keep a meeting's 0.
 */
const usualMinutes = 90;

/** Without check-in. */
const noCheckin: Event['checkin'] = {
  checkinType: 'NONE',
  groupingId: 0,
  attendMaxQuantity: 0,
  checkinLabelQuantity: 0,
  checkinLabelType: '',
  roomRatio: 0,
  roomDescription: '',
  announcement: null,
};

/** The usual invitation settings, and nobody's answer yet. */
export const openToGuests = () =>
  ({
    invitationSettings: {
      attendMaxQuantity: 0,
      showGuestList: true,
      allowAdditionalGuests: true,
      notifyOwnerOfStatusChanges: false,
    },
    hasForm: false,
    answers: new Map(),
    reports: new Map(),
  }) satisfies Partial<Event>;

/** What every group's event begins with. */
const createDetails = (group: Group, { name, text = [], phone }: Meeting): Omit<Event, 'id' | 'series'> => ({
  groupId: group.id,
  ownerId: group.ownerId,
  name,
  description: text.map(paragraph => `<p>${escapeHtml(paragraph)}</p>`).join(''),
  pictures: null,
  address: group.address,
  phone: phone ?? null,
  typeId: 1,
  usesResources: false,
  setup: null,
  cleanup: null,
  checkin: noCheckin,
  ...openToGuests(),
});

/**
 * Monday comes first, unlike the list in series.ts, because it is read at `weekday - 1`: 1 gives
 * MO and 7 gives SU.
 */
const days = ['MO', 'TU', 'WE', 'TH', 'FR', 'SA', 'SU'];

const weekly = (modifier: string): Series['rule'] => ({
  frequency: 'W',
  interval: 1,
  modifier,
  until: null,
});

/**
 * Drops the offset, since a series keeps clock times beside its zone. The quotes keep the T
 * literal, as Luxon has a token of that name.
 */
const toClock = (time: DateTime) => time.toFormat("yyyy-MM-dd'T'HH:mm:ss");

/**
 * The hours of a series need a day to be read at all, so they get today's, which seedEvents then
 * replaces. Without any hours, the trimmed text is just "today". Of several times the first is
 * taken.
 */
function readTimes({ when, repeats }: EventSource, now: DateTime): ClockTimes {
  const [time] = timesOf(repeats ? `today ${when}`.trim() : when, now);
  const { start, end, allDay } = time!;
  // The end stays on its own date, one millisecond before midnight, so that the event doesn't
  // reach into the next day.
  if (allDay) return { start: `${start.toISODate()}T00:00:00`, end: `${end.toISODate()}T23:59:59.999` };
  return { start: toClock(start), end: toClock(end) };
}

const statuses = {
  going: 'GOING',
  maybe: 'MAYBE',
  notGoing: 'NOT_GOING',
  invited: 'NOT_RESPONDED',
  requesting: 'REQUESTING',
} as const satisfies Partial<Record<keyof EventSource, EventAttendeeStatus>>;

/**
 * Somebody named in more than one list keeps the answer of the list that comes last in `statuses`,
 * since a later entry of the Map replaces an earlier one: in both `going` and `invited`, it is
 * NOT_RESPONDED.
 */
function readAnswers(source: EventSource, idOf: (name: string) => number): Map<number, Answer> {
  const answers = Object.entries(statuses).flatMap(([field, status]) =>
    (source[field as keyof typeof statuses] ?? []).map(text => {
      // 'Pete Swinimer +1' splits into the name and '1', which gives a quantity of 2; a bare name
      // gives 1.
      const [name, more = 0] = text.split(' +') as [string, string?];
      const answer = {
        status,
        quantity: 1 + Number(more),
        comment: '',
        isInvited: status === 'NOT_RESPONDED',
      };
      return [idOf(name), answer] as const;
    }),
  );
  return new Map(answers);
}

/**
 * Adds a weekly meeting for each group, then the calendar's own events, and hands the table to
 * seedReports once it is filled.
 */
export function seedEvents(church: Church): Events {
  const state: Events = { events: new Table(), groupings: new Map(), tickets: new Map() };
  const { meetings, events } = sources[church.keyword]!(peopleOfGroups(church));
  // One instant, seen from each campus. The date can differ between them: at 02:00 UTC it is still
  // the day before in Halifax.
  const nowAt = new Map(
    [...church.campuses].map(({ id, timezone }) => [
      id,
      DateTime.fromJSDate(church.begunAt, { zone: timezone }),
    ]),
  );

  for (const group of church.groups) {
    const now = nowAt.get(group.campusId)!;
    const meeting = meetings[group.name] ?? { name: group.name };
    // This is 84 days back, so the same weekday as today, and not always the one on which the
    // group meets. The rule finds that: from Wednesday 2025-12-17, a Monday group first meets on
    // 2025-12-22.
    const start = `${addDays(now.toISODate()!, -age)}T${group.meets.time}:00`;
    // Read as UTC just to add minutes to a clock time without any clock change in between. 23:00
    // and 90 minutes give 00:30 with the next day's date.
    const end = Date.parse(`${start}Z`) + (meeting.minutes ?? usualMinutes) * 60_000;
    state.events.add({
      ...createDetails(group, meeting),
      pictures: group.pictures,
      series: {
        start,
        end: new Date(end).toISOString().slice(0, 19),
        timezone: now.zoneName!,
        rule: weekly(days[group.meets.weekday - 1]!),
        excluded: [],
      },
    });
    // Each group gets a Set of its own, so that changing one leaves the others alone. This one has
    // no entry at all, so a lookup gives undefined.
    if (group.name !== 'Breakwater Table') state.groupings.set(group.id, new Set([1]));
  }

  const idOf = createPeopleIndex(church);
  for (const source of events) {
    const group = named(church.groups, source.group);
    const now = nowAt.get(group.campusId)!;
    const times = readTimes(source, now);
    // An event without `repeats` gets no frequency, and thereby no rule below; a daily series,
    // ['D'], gets a null modifier.
    const [frequency, modifier = null] = source.repeats ?? [];
    const details = createDetails(group, source);
    const folder = `/pictures/${church.keyword}/${source.picture}`;
    // What follows `details` overrides it, so the order matters. Missing places become 0, which
    // placesLeft takes as no limit. A series moves to its first day with its hours and length
    // kept, while a single event stays on its date.
    state.events.add({
      ...details,
      pictures: source.picture ? { thumbnail: `${folder}/sqr.jpg`, medium: `${folder}/lmw.jpg` } : null,
      typeId: source.needsApproval ? 2 : 1,
      invitationSettings: {
        ...details.invitationSettings,
        attendMaxQuantity: source.places ?? 0,
        showGuestList: !source.hidesGuests,
        allowAdditionalGuests: !source.isWithoutGuests,
      },
      hasForm: source.hasForm ?? false,
      answers: readAnswers(source, idOf),
      series: {
        ...(frequency ? moveTo(addDays(now.toISODate()!, -age), times) : times),
        timezone: now.zoneName!,
        rule: frequency ? { frequency, interval: 1, modifier, until: null } : null,
        excluded: [],
      },
    });
  }
  seedReports(church, state.events);
  return state;
}
