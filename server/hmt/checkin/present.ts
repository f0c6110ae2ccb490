// Turns what a person can check in to into the records that replies hold.
import type {
  CheckinIndividualEvent,
  ChoiceAssignment,
  ChoiceEvent,
} from '@/hmt/core/apiTypes/checkinRecords';
import { type Church, formatInstant } from '@/server/hmt/church';
import { groupOf } from '@/server/hmt/events/state';
import type { Person } from '@/server/hmt/people/state';
import { limitsFor, type Offer, placeAt } from './offers';
import type { Place, Slot } from './state';

/**
 * One of the two ids is null and becomes 0 in the joined id, which keeps events and turns apart:
 * for person 7, event 42 gives "7:42:0" and assignment 42 gives "7:0:42".
 */
export function presentIds({ type, id }: Pick<Slot, 'type' | 'id'>, personId: number) {
  const [eventId, assignmentId] = type === 'EVENT' ? [id, null] : [null, id];
  return {
    id: [personId, eventId ?? 0, assignmentId ?? 0].join(':'),
    individualId: personId,
    eventId,
    assignmentId,
    type,
  };
}

/**
 * A gathering has no event, so its group is null. Its id changes with every start, but sourceId
 * doesn't, so the announcement keeps one id through the day. Whatever isn't INSTANT is presented
 * as BARCODE.
 */
function presentEvent(church: Church, { name, event, checkin, sourceId }: Offer): ChoiceEvent {
  const group = event && groupOf(church, event);
  return {
    name,
    group: group && { id: group.id, name: group.name },
    checkin: {
      ...checkin,
      checkinPrecheckType: checkin.checkinType === 'INSTANT' ? 'INSTANT' : 'BARCODE',
      announcement: checkin.announcement && { ...checkin.announcement, sourceId },
    },
  };
}

function presentAssignment(
  church: Church,
  { id, name, campusId, start, turnStatus }: Offer,
  team: NonNullable<Offer['team']>,
  arrival: Date | null = null,
): ChoiceAssignment {
  // Until somebody arrives, the turn's own status is shown, dated with its start. An arrival
  // replaces both, with its instant formatted for the campus.
  return {
    id,
    status: arrival ? 'CHECKED_IN' : turnStatus,
    statusDateModified: arrival ? formatInstant(arrival, church.campuses.find(campusId)) : start,
    positionName: name,
    teamId: team.id,
    teamName: team.name,
    shouldPrintCheckinLabel: true,
  };
}

/**
 * A place counts as a pre-check until the arrival sets its time.
 */
const presentPlace = ({ checkedInAt, securityCode }: Place) => ({
  isPrecheck: checkedInAt === null,
  securityCode,
});

/** What there is to check in to, whoever does. */
export const presentSubject = (church: Church, offer: Offer, arrival?: Date | null) => ({
  event: offer.team ? null : presentEvent(church, offer),
  assignment: offer.team && presentAssignment(church, offer, offer.team, arrival),
});

/**
 * Reads the places as they are now, so precheck calls it after adding one: whoever has a place is
 * shown neither limit. Without a place, the arrival is undefined and a turn keeps its earlier
 * status. Cutting to 19 characters leaves the date and time down to the second.
 */
export function presentChoice(church: Church, offer: Offer, person: Person): CheckinIndividualEvent {
  const place = placeAt(church, offer, person);
  return {
    ...presentIds(offer, person.id),
    start: offer.start.slice(0, 19),
    end: offer.end.slice(0, 19),
    ...limitsFor(church, offer, person),
    isLeader: offer.isLedBy(person),
    suggestedEvent: offer.isSuggested,
    ...presentSubject(church, offer, place?.checkedInAt),
    checkin: place ? presentPlace(place) : null,
  };
}
