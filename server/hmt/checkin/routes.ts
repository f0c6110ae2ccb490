// Routes on which a family checks in.
import { z } from 'zod';
import { type Church, formatDay } from '@/server/hmt/church';
import { isAdult } from '@/server/hmt/groups/rights';
import { type Campus, type Family, nameOf, type Person } from '@/server/hmt/people/state';
import { Refusal } from '@/server/hmt/refusal';
import { id, type Route, route } from '@/server/hmt/route';
import { findOffer, type Offer, openOffers } from './offers';
import { describePlaces, precheck, type Wish } from './precheck';
import { presentChoice } from './present';
import { campusWith, demandCheckin, demandOwnFamily } from './rights';
import { checkinOf } from './state';

/**
 * BASIC can be listed but not wished for: precheck looks only among PRECHECK and INSTANT offers,
 * so such a wish is answered as closed.
 */
const checkinType = z.enum(['BASIC', 'PRECHECK', 'INSTANT']);

/** What somebody was checked in to today, and what they were checked in to that takes place today. */
function listArrivals(church: Church, campus: Campus, person: Person): Offer[] {
  // Days are those of the campus, so both tests below turn over at its midnight.
  const dayOf = (instant: Date) => formatDay(instant, campus);
  const today = dayOf(church.now());
  return checkinOf(church).places.flatMap(place => {
    if (place.personId !== person.id || place.campusId !== campus.id || !place.checkedInAt) return [];
    // Looked up with the place's own day, so a past occurrence is still found. What can no longer
    // be found is left out.
    const offer = findOffer(church, place);
    if (!offer) return [];
    // The end is exclusive. Something that ends at 00:00 on 9 March has 8 March as its last day,
    // and one millisecond less gives that.
    const lastDay = dayOf(new Date(Date.parse(offer.end) - 1));
    const isToday = offer.day <= today && today <= lastDay;
    // The second test keeps what was checked in to late today but begins after midnight, as
    // check-in opens two hours ahead.
    return isToday || dayOf(place.checkedInAt) === today ? offer : [];
  });
}

/**
 * One unsuitable person refuses the whole request, while an empty list passes. Only members count
 * here, not the people entrusted to the family, who can be checked in but not texted.
 */
function readRecipients(church: Church, family: Family, ids: number[]): Person[] {
  const people = ids.map(person => church.people.find(person));
  const canReceive = (person: Person) =>
    family.members.includes(person.id) &&
    isAdult(church, person) &&
    person.phone.mobile &&
    person.phone.mobileCarrierId;
  if (!people.every(canReceive)) throw new Refusal('INVALID', 'Somebody can’t get text messages');
  return people;
}

/**
 * Exactly one of the two ids must be there: with both or neither, the two sides of the comparison
 * are equal and the wish is refused. The handler relies on this when it takes eventId as given.
 */
const wish = z
  .strictObject({ individualId: id, eventId: id.optional(), assignmentId: id.optional() })
  .refine(
    it => (it.eventId === undefined) !== (it.assignmentId === undefined),
    'needs one event or assignment',
  );

export const checkinRoutes: Route[] = [
  route('GET families/{id}/has_attendance', {}, call => {
    const family = demandOwnFamily(call, call.ids.id);
    // True unless the family is listed as unattended.
    return !checkinOf(call.church).unattended.has(family.id);
  }),

  route(
    'GET checkin/individuals/{id}/events',
    {
      query: {
        campusId: id.default(0),
        includeServing: id.default(0),
        precheckTypes: z.array(checkinType).default([...checkinType.options]),
        checkinStatus: z.literal('CHECKED_IN').optional(),
        // The whole day.
        startTime: z.literal('00:00:00').optional(),
        endTime: z.literal('23:59:59').optional(),
      },
    },
    call => {
      const { church, query } = call;
      demandCheckin(call, [call.ids.id]);
      const person = church.people.find(call.ids.id);
      const campus = campusWith(church, query.campusId);
      // The list of arrivals ignores precheckTypes and includes what is already over. The other
      // list holds only what is open now and meant for this person.
      const offers = query.checkinStatus
        ? listArrivals(church, campus, person)
        : openOffers(church, campus, query.precheckTypes).filter(offer => offer.isFor(person));
      // By default, whatever has a team is left out, which means gatherings run by a team as well
      // as turns.
      return offers
        .filter(({ team }) => query.includeServing > 0 || !team)
        .map(offer => presentChoice(church, offer, person));
    },
  ),

  route(
    'POST families/{id}/precheck',
    {
      body: {
        precheck: z.array(wish),
        campusId: id,
        contacts: z.array(z.strictObject({ individualId: id })),
      },
    },
    call => {
      // Everything that can refuse the request comes before precheck, which changes the places, so
      // a refusal leaves them as they were.
      const { church, body } = call;
      const family = demandOwnFamily(call, call.ids.id);
      const idOf = ({ individualId }: { individualId: number }) => individualId;
      demandCheckin(call, body.precheck.map(idOf));
      const recipients = readRecipients(church, family, body.contacts.map(idOf));
      // An id of 0 becomes the first campus here, so the steps below use campus.id and not the
      // number that was sent.
      const campus = campusWith(church, body.campusId);
      const wishes = body.precheck.map(({ individualId, eventId, assignmentId }): Wish => {
        const person = church.people.find(individualId);
        return assignmentId === undefined
          ? { person, type: 'EVENT', id: eventId! }
          : { person, type: 'ASSIGNMENT', id: assignmentId };
      });
      // Must run before the report, which describes the places as they are afterwards. The family
      // becomes the newest even if each wish failed, and scanNewestBarcode then lets it arrive at
      // this campus.
      const results = precheck(church, family, campus, wishes);
      checkinOf(church).newest = { familyId: family.id, campusId: campus.id };
      church.reportPrecheck({
        choices: describePlaces(church, family, campus.id),
        recipients: recipients.map(nameOf),
      });
      return results;
    },
  ),
];
