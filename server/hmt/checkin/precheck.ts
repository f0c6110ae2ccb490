// Carries out a family's pre-check, and its arrival.
import type { PrecheckResult } from '@/hmt/core/apiTypes/checkinRecords';
import { reportOn, setAttendees } from '@/server/hmt/attendance/state';
import type { Church } from '@/server/hmt/church';
import { type Campus, type Family, nameOf, type Person } from '@/server/hmt/people/state';
import { findOffer, limitsFor, type Offer, openOffers, placeAt } from './offers';
import { presentChoice, presentIds, presentSubject } from './present';
import { peopleOf } from './rights';
import { checkinOf, isAt, type Place, type Slot } from './state';

/** What the app can check people in to. */
const types = ['PRECHECK', 'INSTANT'] as const;

/**
 * One requested check-in, without a day. Type and id are enough, since precheck matches them
 * against open offers, where an event comes once and brings its own day.
 */
export interface Wish extends Pick<Slot, 'type' | 'id'> {
  person: Person;
}

/**
 * Changes the place itself. A checkedInAt that isn't null marks arrival everywhere: precheck then
 * keeps the place and scanBarcode passes over it. Gatherings and turns have no event, so they stop
 * there; for an event, the person also joins those already reported for the place's day.
 */
function arrive(church: Church, place: Place, { event }: Offer, securityCode = ''): void {
  Object.assign(place, { checkedInAt: church.now(), securityCode });
  if (!event) return;
  const { attendees } = reportOn(event, place.day);
  setAttendees(event, place.day, new Set([...attendees, place.personId]));
}

/**
 * Undefined means that the person may have the place. A full room turns leaders away too, but the
 * ratio doesn't, as a leader counts as an adult. With a ratio of 5, one leader and five children
 * inside, a sixth child must wait (5 >= 5), while a second leader may enter and raise the limit to
 * 10.
 */
function findFault(church: Church, offer: Offer, person: Person): string | undefined {
  const { eventFull, ratioHold } = limitsFor(church, offer, person);
  if (eventFull) return 'The room is full';
  return ratioHold && !offer.isLedBy(person) ? 'The room needs another adult first' : undefined;
}

/** It is the family's whole state at the campus. Only who has arrived stays in any case. */
export function precheck(church: Church, family: Family, campus: Campus, wishes: Wish[]): PrecheckResult[] {
  const state = checkinOf(church);
  const people = peopleOf(church, family);
  const offers = openOffers(church, campus, types);
  // A wish that is closed, or not for this person, stays in the list without an offer, so the
  // reply has one result for each wish, in order.
  const wanted = wishes.map(wish => ({
    ...wish,
    offer: offers.find(({ type, id, isFor }) => type === wish.type && id === wish.id && isFor(wish.person)),
  }));
  // Dropping comes before adding, so what the family gives up here is already free when the limits
  // are checked below. An empty list of wishes gives up every place at this campus where nobody
  // has arrived.
  state.places = state.places.filter(
    place =>
      place.checkedInAt !== null ||
      place.campusId !== campus.id ||
      !people.has(place.personId) ||
      wanted.some(({ person, offer }) => offer && place.personId === person.id && isAt(place, offer)),
  );

  // Wishes are granted in order, and each new place counts against the next. If one place is left
  // and two children want it, the first gets it and the second gets a fault.
  return wanted.map(({ person, offer, ...wish }) => {
    if (!offer) {
      // Without a day, an event can still be found after check-in has closed. Its details are
      // given only to somebody it is for; others get the bare ids and the error.
      const over = findOffer(church, wish);
      return {
        ...presentIds(wish, person.id),
        ...(over?.isFor(person) && presentSubject(church, over)),
        errors: ['Check-in is closed'],
      };
    }
    // Repeating a wish keeps the existing place, with its arrival and code, and adds no second
    // one.
    if (!placeAt(church, offer, person)) {
      const fault = findFault(church, offer, person);
      if (fault) return { ...presentChoice(church, offer, person), errors: [fault] };
      const { type, id, day } = offer;
      const isLeader = offer.isLedBy(person);
      const slot = { type, id, day, personId: person.id, campusId: campus.id };
      const place: Place = { ...slot, isLeader, checkedInAt: null, securityCode: '' };
      state.places.push(place);
      if (offer.checkin.checkinType === 'INSTANT') arrive(church, place, offer);
    }
    return presentChoice(church, offer, person);
  });
}

/** At the check-in station. A place whose time is over has lapsed. */
export function scanBarcode(church: Church, family: Family, campusId: number, code: string): void {
  const people = peopleOf(church, family);
  for (const place of checkinOf(church).places) {
    if (place.checkedInAt || place.campusId !== campusId || !people.has(place.personId)) continue;
    const offer = findOffer(church, place);
    // A lapsed place stays in the list, just without an arrival.
    if (!offer || Date.parse(offer.end) <= church.now().getTime()) continue;
    // The places of one scan share the code. Turns, and gatherings that belong to a team, have the
    // type ASSIGNMENT and so get an empty one.
    const isSecure = offer.type === 'EVENT' && offer.checkin.checkinLabelType === 'SECURE';
    arrive(church, place, offer, isSecure ? code : '');
  }
}

/** Such as "Jonah Marsh: Stories in the Dory, 10:00". */
export function describePlaces(church: Church, family: Family, campusId: number): string[] {
  // Covers both places still waiting and those where somebody has arrived, as long as the offer
  // hasn't ended.
  const people = peopleOf(church, family);
  return checkinOf(church).places.flatMap(place => {
    const person = people.has(place.personId) && church.people.get(place.personId);
    const offer = findOffer(church, place);
    if (!person || !offer || place.campusId !== campusId) return [];
    if (Date.parse(offer.end) <= church.now().getTime()) return [];
    return `${nameOf(person)}: ${offer.name}, ${offer.start.slice(11, 16)}`;
  });
}
