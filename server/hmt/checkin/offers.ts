// What people can check in to: the events of their groups, their turns, and the gatherings of every even hour.
import { DateTime } from 'luxon';
import type { CheckinCheckinType, CheckinIndividualAssignmentStatus } from '@/hmt/core/apiTypes/checkin';
import type { CheckinSettings } from '@/hmt/core/apiTypes/eventRecords';
import { type Church, formatDay } from '@/server/hmt/church';
import {
  addDays,
  daysFrom,
  expandSeries,
  nextOccurrence,
  occurrenceOn,
  type SeriesOccurrence,
} from '@/server/hmt/events/series';
import { type Event, eventsOf, groupOf } from '@/server/hmt/events/state';
import { isAdult } from '@/server/hmt/groups/rights';
import {
  type Campus,
  isInside,
  isLeaderOf,
  type Person,
  statusIn,
  type Team,
} from '@/server/hmt/people/state';
import { type Assignment, servingOf } from '@/server/hmt/serving/state';
import { placementOf } from '@/server/hmt/serving/turns';
import { checkinOf, type Gathering, isAt, type Place, type Slot } from './state';

export interface Offer extends Slot, Pick<SeriesOccurrence, 'start' | 'end'> {
  campusId: number;
  name: string;
  checkin: CheckinSettings;
  /** The event or the gathering that the announcement belongs to. */
  sourceId: number;
  isSuggested: boolean;
  isFor(person: Person): boolean;
  isLedBy(person: Person): boolean;
  /** Null for a gathering and for a turn. */
  event: Event | null;
  /** Null unless it is a turn on a team. */
  team: Team | null;
  /** A turn's status before anybody checks in. */
  turnStatus: CheckinIndividualAssignmentStatus;
  /** Who is in beside those with a place. */
  inside: { adults: number; children: number };
}

const hour = 3_600_000;
const lead = 2 * hour;

/** A gathering's id holds its place in the list, from 10 on, and when it begins: 1127030810 is the second, on 8 March 2027 at ten. */
const firstNumber = 10;
const toId = (index: number, start: string) =>
  Number(`${firstNumber + index}${start.slice(2, 13).replace(/\D/g, '')}`);

function ageOn(today: string, birthday: string): number {
  const years = Number(today.slice(0, 4)) - Number(birthday.slice(0, 4));
  return today.slice(5) < birthday.slice(5) ? years - 1 : years;
}

function isGatheringFor(church: Church, { ages, only, except }: Gathering, day: string, person: Person) {
  if (except.has(person.id)) return false;
  if (only) return only.has(person.id);
  if (!ages) return isAdult(church, person);
  const age = person.birthday ? ageOn(day, person.birthday) : Number.NaN;
  return age >= ages[0] && age <= ages[1];
}

/** `start` is a clock time at the campus. */
function offerGathering(church: Church, index: number, start: string): Offer | undefined {
  const { gatherings, taken } = checkinOf(church);
  const gathering = gatherings[index];
  if (!gathering) return undefined;
  const { campusId, name, checkin, teamId, inside } = gathering;
  const id = toId(index, start);
  const end = new Date(Date.parse(`${start}Z`) + 2 * hour).toISOString().slice(0, 19);
  const { timezone } = church.campuses.find(campusId);
  const day = start.slice(0, 10);
  return {
    ...occurrenceOn({ start, end, timezone, rule: null, excluded: [] }, day)!,
    type: teamId ? 'ASSIGNMENT' : 'EVENT',
    id,
    campusId,
    name,
    checkin,
    sourceId: toId(index, '2000-00-00T00'),
    isSuggested: gathering.ages !== null,
    isFor: person => isGatheringFor(church, gathering, day, person),
    isLedBy: () => false,
    event: null,
    team: church.teams.get(teamId) ?? null,
    turnStatus: 'ACCEPTED',
    inside: { ...inside, children: inside.children + (taken.get(id) ?? 0) },
  };
}

/** One begins at every even hour of the campus's clock. */
function gatheringsAround(church: Church, { id, timezone }: Campus): Offer[] {
  const clock = DateTime.fromJSDate(church.now(), { zone: timezone }).toFormat("yyyy-MM-dd'T'HH:mm");
  const running = Math.floor(Date.parse(`${clock}Z`) / (2 * hour));
  // When the clocks change, more than two can be near.
  const starts = [0, 1, 2].map(step => new Date((running + step) * 2 * hour).toISOString().slice(0, 19));
  return checkinOf(church).gatherings.flatMap(({ campusId }, index) =>
    campusId === id ? starts.flatMap(start => offerGathering(church, index, start) ?? []) : [],
  );
}

function offerEvent(church: Church, event: Event, occurrence: SeriesOccurrence): Offer {
  const group = groupOf(church, event);
  return {
    ...occurrence,
    type: 'EVENT',
    id: event.id,
    campusId: group.campusId,
    name: event.name,
    checkin: event.checkin,
    sourceId: event.id,
    isSuggested: false,
    isFor: person => isInside(statusIn(group, person)),
    isLedBy: person => isLeaderOf(group, person),
    event,
    team: null,
    turnStatus: 'ACCEPTED',
    inside: { adults: 0, children: 0 },
  };
}

const turnCheckin: CheckinSettings = {
  checkinType: 'PRECHECK',
  groupingId: 0,
  attendMaxQuantity: 0,
  checkinLabelQuantity: 1,
  checkinLabelType: 'NAME',
  roomRatio: 0,
  roomDescription: '',
  announcement: null,
};

/** One choice for all the times that the turn covers. Who has declined has none. */
function offerTurn(church: Church, { id, eventPositionId, personId, status }: Assignment): Offer | undefined {
  if (status !== 'PENDING' && status !== 'ACCEPTED') return undefined;
  const { eventPosition, position, category, team } = placementOf(church, eventPositionId);
  const { day, start } = eventPosition.events[0];
  return {
    type: 'ASSIGNMENT',
    id,
    day,
    start,
    end: eventPosition.events.at(-1)!.end,
    campusId: category.campusId,
    name: position.name,
    checkin: turnCheckin,
    sourceId: id,
    isSuggested: false,
    isFor: person => person.id === personId,
    isLedBy: () => false,
    event: null,
    team,
    turnStatus: status,
    inside: { adults: 0, children: 0 },
  };
}

/** From two hours before its start until its end. */
const isOpen = (church: Church, { start, end }: SeriesOccurrence): boolean => {
  const now = church.now().getTime();
  return Date.parse(start) - lead <= now && now < Date.parse(end);
};

function openTurns(church: Church, campus: Campus): Offer[] {
  const { assignments, eventPositions } = servingOf(church);
  const today = formatDay(church.now(), campus);
  const [yesterday, tomorrow] = [addDays(today, -1), addDays(today, 1)];
  const open = eventPositions.filter(({ events }) => {
    const { end } = events.at(-1)!;
    // Comparing texts rules out most of a large church's rota without parsing its dates.
    return events[0].day <= tomorrow && end >= yesterday && isOpen(church, { ...events[0], end });
  });
  if (open.length === 0) return [];
  const ids = new Set(open.map(({ id }) => id));
  return assignments
    .filter(({ eventPositionId }) => ids.has(eventPositionId))
    .flatMap(assignment => offerTurn(church, assignment) ?? [])
    .filter(({ campusId }) => campusId === campus.id);
}

/** Each event comes once, at its earliest occurrence that is open. */
export function openOffers(church: Church, campus: Campus, types: readonly CheckinCheckinType[]): Offer[] {
  const today = formatDay(church.now(), campus);
  const isWanted = ({ checkinType }: CheckinSettings) =>
    checkinType !== 'NONE' && types.includes(checkinType);
  const events = eventsOf(church).events.filter(
    event => isWanted(event.checkin) && groupOf(church, event).campusId === campus.id,
  );
  return [
    ...gatheringsAround(church, campus).filter(offer => isWanted(offer.checkin) && isOpen(church, offer)),
    ...(isWanted(turnCheckin) ? openTurns(church, campus) : []),
    ...events.flatMap(event => {
      const { series } = event;
      const from = addDays(today, -daysFrom(series.start, series.end) - 1);
      const open = expandSeries(series, from, addDays(today, 1)).find(it => isOpen(church, it));
      return open ? offerEvent(church, event, open) : [];
    }),
  ];
}

const gatheringId = /^(\d\d)(\d\d)(\d\d)(\d\d)(\d\d)$/;

/** Also when it is over, but not when it was deleted. Without a day, it is any occurrence of an event. */
export function findOffer(
  church: Church,
  { type, id, day }: Omit<Slot, 'day'> & Partial<Slot>,
): Offer | undefined {
  const [, number, year, month, date, hours] = gatheringId.exec(String(id)) ?? [];
  if (number) {
    const start = `20${year}-${month}-${date}T${hours}:00:00`;
    if (Number.isNaN(Date.parse(`${start}Z`))) return undefined;
    const offer = offerGathering(church, Number(number) - firstNumber, start);
    return offer?.type === type ? offer : undefined;
  }
  if (type === 'ASSIGNMENT') {
    const assignment = servingOf(church).assignments.get(id);
    return assignment && offerTurn(church, assignment);
  }
  const event = eventsOf(church).events.get(id);
  const occurrence = event && (day ? occurrenceOn(event.series, day) : nextOccurrence(event.series));
  return occurrence && offerEvent(church, event, occurrence);
}

export const placeAt = (church: Church, offer: Slot, { id }: Person): Place | undefined =>
  checkinOf(church).places.find(place => place.personId === id && isAt(place, offer));

/** How many can still come; infinite without a limit. */
export const placesLeft = (church: Church, offer: Offer): number => {
  const { adults, children } = offer.inside;
  const inside = adults + children + checkinOf(church).places.filter(place => isAt(place, offer)).length;
  return (offer.checkin.attendMaxQuantity || Number.POSITIVE_INFINITY) - inside;
};

/** Whether one more child would be too many for the adults. */
function isHeld(church: Church, offer: Offer): boolean {
  const ratio = offer.checkin.roomRatio;
  const places = checkinOf(church).places.filter(place => isAt(place, offer));
  const leaders = places.filter(({ isLeader }) => isLeader).length;
  const children = offer.inside.children + places.length - leaders;
  return ratio > 0 && children >= ratio * (offer.inside.adults + leaders);
}

/** Who has a place can keep it or give it up. */
export function limitsFor(church: Church, offer: Offer, person: Person) {
  const hasPlace = placeAt(church, offer, person) !== undefined;
  return {
    eventFull: !hasPlace && placesLeft(church, offer) <= 0,
    ratioHold: !hasPlace && isHeld(church, offer),
  };
}
