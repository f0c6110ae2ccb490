// Routes of events' guests: answers, the guest list and invitations.
import { z } from 'zod';
import type { InvitationsReply, SearchActionReply } from '@/hmt/core/apiTypes/eventRecords';
import { demand } from '@/server/hmt/actions';
import { demandLeader } from '@/server/hmt/people/rights';
import { personFields } from '@/server/hmt/people/search';
import { isInside, nameOf, type Person, sortByLabel, statusIn } from '@/server/hmt/people/state';
import { Refusal } from '@/server/hmt/refusal';
import { id, paged, type Route, route, signedIn, type Viewing } from '@/server/hmt/route';
import { filters, matchesWords, search } from '@/server/hmt/search';
import { presentAnswer } from './present';
import { answersShown, eventActions, needsApproval } from './rights';
import { type Answer, type Event, eventsOf, groupOf, placesLeft } from './state';

const anyStatus = z.enum(['REQUESTING', 'GOING', 'NOT_RESPONDED', 'NOT_GOING', 'MAYBE']);

/**
 * The most places in one answer, with the person who answers counted among them.
 */
const mostPlaces = 10;

type OwnCall = Viewing & { ids: { personId: number; eventId: number } };

/** People read and change only their own answer. */
function ownEvent(call: OwnCall): { event: Event; person: Person } {
  const person = signedIn(call);
  // This comes before the event is looked up, so a wrong person learns nothing about it.
  if (call.ids.personId !== person.id) throw new Refusal('FORBIDDEN', 'This is somebody else’s answer');
  const event = eventsOf(call.church).events.find(call.ids.eventId);
  demand(eventActions(call, event), 'canView');
  return { event, person };
}

/** Who has places already keeps them, even if the settings have become stricter. */
export function demandPlaces({ church }: Viewing, event: Event, wanted: number, answer?: Answer): void {
  // Places are held by GOING alone. Whoever holds 2 and wants 5 needs 3 free ones, while a change
  // from MAYBE to GOING needs its full quantity.
  const held = answer?.status === 'GOING' ? answer.quantity : 0;
  // The first comparison lets an unchanged or smaller quantity through even when `placesLeft` is
  // below zero. With 2 held, 2 wanted and -1 left, the second one alone would refuse, as 0 > -1.
  if (wanted > held && wanted - held > placesLeft(church, event)) {
    throw new Refusal('CONFLICT', 'There are too few places left');
  }
}

/**
 * The quantity includes the person, so 3 reads "is going and brings 2 more".
 */
function describe({ status, quantity }: Answer): string {
  if (status === 'GOING') return quantity > 1 ? `is going and brings ${quantity - 1} more` : 'is going';
  return { MAYBE: 'may come', NOT_GOING: 'isn’t going', REQUESTING: 'asks to come', NOT_RESPONDED: '' }[
    status
  ];
}

/**
 * This stores whatever it is given. Places, approval and rights have to be checked by the caller
 * beforehand.
 */
export function keepAnswer({ church }: Viewing, event: Event, person: Person, answer: Answer): void {
  // The old status has to be read before the next line overwrites it, or no answer would ever look
  // new.
  const isNew = event.answers.get(person.id)?.status !== answer.status;
  event.answers.set(person.id, answer);
  const owner = church.people.get(event.ownerId);
  const { notifyOwnerOfStatusChanges } = event.invitationSettings;
  // Going from 1 place to 3 leaves the status as it was and sends nothing. Owners aren't told of
  // their own answers either.
  if (!notifyOwnerOfStatusChanges || !isNew || !owner?.email || owner === person) return;
  church.sendEmail({ to: owner.email, subject: event.name, text: `${nameOf(person)} ${describe(answer)}.` });
}

const answers: Route[] = [
  route('GET individuals/{personId}/events/{eventId}', {}, call => {
    const { event, person } = ownEvent(call);
    return presentAnswer(call, event, person);
  }),

  route(
    'POST individuals/{personId}/events/{eventId}',
    {
      body: {
        status: anyStatus,
        quantity: id.pipe(z.int().positive().max(mostPlaces)),
        comment: z.string().default(''),
      },
    },
    call => {
      const { event, person } = ownEvent(call);
      const { status, quantity, comment } = call.body;
      const answer = event.answers.get(person.id);
      // These two are given by the service, and stay while somebody changes only their comment.
      if ((status === 'REQUESTING' || status === 'NOT_RESPONDED') && answer?.status !== status) {
        throw new Refusal('INVALID', 'This isn’t an answer');
      }
      const { allowAdditionalGuests } = event.invitationSettings;
      // Without additional guests the limit is 1 or what the person already has: an answer with 3
      // may stay at 3 or fall to 2, but not rise to 4.
      if (!allowAdditionalGuests && quantity > Math.max(1, answer?.quantity ?? 0)) {
        throw new Refusal('INVALID', 'This event is without additional guests');
      }
      const isComing = status === 'GOING' || status === 'MAYBE';
      // Approval is settled before places, because a request isn't checked for places. MAYBE turns
      // into a request as well, since `needsApproval` lets an earlier MAYBE go on to GOING
      // unasked.
      const given = isComing && needsApproval(call, event, answer) ? 'REQUESTING' : status;
      if (given === 'GOING') demandPlaces(call, event, quantity, answer);
      // `isInvited: false` is meant for a first answer. An earlier one overrides it and also keeps
      // the message of its invitation, while the three last fields are always the new ones.
      keepAnswer(call, event, person, { isInvited: false, ...answer, status: given, quantity, comment });
      return presentAnswer(call, event, person);
    },
  ),

  route(
    'GET events/{eventId}/guests',
    { query: { status: z.array(anyStatus).optional(), name: z.string().default('') } },
    call => {
      const { status, name } = call.query;
      const event = eventsOf(call.church).events.find(call.ids.eventId);
      demand(eventActions(call, event), 'canView');
      const matches = matchesWords(name);
      // `answersShown` has already left out what the viewer may not see, so the filters can only
      // narrow the list further. Without a `status` everybody passes, but an empty list of them
      // lets nobody through.
      const people = answersShown(call, event)
        .filter(({ answer }) => status?.includes(answer.status) ?? true)
        .map(({ person }) => person)
        .filter(person => matches(nameOf(person)));
      // The sorting comes before the paging, so that the order runs on from one page to the next.
      return paged(sortByLabel(people, nameOf), call.paging, person => presentAnswer(call, event, person));
    },
  ),
];

/** Only members of the group are invited, and who has answered keeps that. Gives how many invitations were sent. */
function invite({ church }: Viewing, event: Event, people: Person[], message?: string): number {
  const group = groupOf(church, event);
  const invited = people.filter(person => isInside(statusIn(group, person)) && !event.answers.has(person.id));
  for (const { id } of invited) {
    // `isInvited` is what later frees the person from approval. The answer is set directly and not
    // through `keepAnswer`, so the owner gets no email about an invitation.
    event.answers.set(id, { status: 'NOT_RESPONDED', quantity: 1, comment: '', isInvited: true, message });
  }
  return invited.length;
}

/**
 * Both ways to invite demand this status in the request, so neither can set somebody to GOING.
 */
const invitation = { status: z.literal('NOT_RESPONDED') };
const message = z.string().optional();

const invitations: Route[] = [
  route(
    'POST individuals/events/{eventId}',
    { body: { ...invitation, individualIds: z.array(id), message } },
    (call): InvitationsReply => {
      const { church, body } = call;
      const event = eventsOf(church).events.find(call.ids.eventId);
      demand(eventActions(call, event), 'canEdit');
      const people = body.individualIds.map(personId => church.people.find(personId));
      return { assignmentsCount: invite(call, event, people, body.message) };
    },
  ),

  route(
    'POST search/individuals/actions/add_to_event',
    { body: { actionArgs: z.strictObject({ ...invitation, eventIds: z.array(id) }), filters, message } },
    (call): SearchActionReply => {
      const { church, body } = call;
      demandLeader(call);
      const events = body.actionArgs.eventIds.map(eventId => eventsOf(church).events.find(eventId));
      // The rights to all the events are checked before the first invitation, so a refusal at the
      // second event doesn't leave the first one changed.
      for (const event of events) demand(eventActions(call, event), 'canEdit');
      // The search runs once, and the same people are offered to each event. `invite` then picks
      // out the group's members.
      const people = church.people.filter(search(body.filters, personFields, call));
      const counts = events.map(event => invite(call, event, people, body.message));
      // These are invitations, not heads: one person newly invited to two events counts as 2.
      const count = counts.reduce((sum, it) => sum + it, 0);
      const names = events.map(({ name }) => name).join(', ');
      return { resultMessage: `Added ${count} ${count === 1 ? 'person' : 'people'} to ${names}` };
    },
  ),
];

export const guestRoutes = [...answers, ...invitations];
