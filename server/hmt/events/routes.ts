// Routes of groups' events and their calendars.
import { z } from 'zod';
import { demand } from '@/server/hmt/actions';
import { keepImage } from '@/server/hmt/files';
import { presentGroup, presentPerson } from '@/server/hmt/people/present';
import { groupActions } from '@/server/hmt/people/rights';
import { isInside, nameOf, peopleIn, sortByLabel } from '@/server/hmt/people/state';
import { day, id, paged, type Route, route, signedIn, type Viewing } from '@/server/hmt/route';
import { matchesWords } from '@/server/hmt/search';
import { addressRoutes } from './addresses';
import { checkContent, eventFields, occurrenceKey } from './content';
import { groupingRoutes } from './groupings';
import { guestRoutes } from './guests';
import { presentEvent, presentOccurrence } from './present';
import { eventActions } from './rights';
import { createEvent, editEvent, NotAccepted } from './saving';
import { expandSeries, occurrenceOn } from './series';
import { deleteEvent, deleteOccurrence, type Event, eventsOf, findOccurrence } from './state';

type EventCall = Viewing & { ids: { id: number } };

function findEvent(call: EventCall, action: 'canView' | 'canEdit'): Event {
  // The rights depend on the event's owner and group, so the event has to be found before they can
  // be checked. The routes below that change an event get it from here and so can't skip the
  // check.
  const event = eventsOf(call.church).events.find(call.ids.id);
  demand(eventActions(call, event), action);
  return event;
}

/** The event at its occurrence that was saved last. */
function presentSaved(call: Viewing, event: Event) {
  // The saved day may be unset, or the series may have no occurrence on it any more. Then
  // `findOccurrence` chooses one without a key.
  const saved = event.savedDay && occurrenceOn(event.series, event.savedDay);
  return presentEvent(call, event, saved || findOccurrence(call.church, event));
}

const days = { start: day, end: day };

/** By time. Instants with different offsets can't be compared as texts. */
const listOccurrences = (events: Event[], { start, end }: { start: string; end: string }) =>
  events
    .flatMap(event => expandSeries(event.series, start, end).map(it => presentOccurrence(event, it)))
    .map(record => ({ record, time: Date.parse(record.start) }))
    .sort((a, b) => a.time - b.time)
    .map(({ record }) => record);

/**
 * Both lists are sorted by instant: 10:00 at +02:00 comes before 09:00 at +00:00, although its
 * text is the greater one.
 */
const calendars: Route[] = [
  route('GET groups/{id}/occurrences', { query: days }, call => {
    const group = call.church.groups.find(call.ids.id);
    // This asks for the right to the group's whole calendar. The next route asks about a single
    // event, which its organizer may see without that right.
    demand(groupActions(call, group), 'canViewGroupCalendar');
    const events = eventsOf(call.church).events.filter(({ groupId }) => groupId === group.id);
    return listOccurrences(events, call.query);
  }),

  route('GET events/{id}/occurrences', { query: days }, call =>
    listOccurrences([findEvent(call, 'canView')], call.query),
  ),

  route('DELETE events/{id}/occurrences/{occurrence}', {}, call => {
    const event = findEvent(call, 'canEdit');
    // The key from the address is turned into an occurrence of this series first, since
    // `deleteOccurrence` takes the occurrence and not its key.
    deleteOccurrence(call.church, event, findOccurrence(call.church, event, String(call.ids.occurrence)));
  }),
];

const events: Route[] = [
  route('GET events/{id}', { query: { occurrence: occurrenceKey.optional() } }, call => {
    const event = findEvent(call, 'canView');
    // The key is optional. Without it the choice of the date is left to `findOccurrence`.
    return presentEvent(call, event, findOccurrence(call.church, event, call.query.occurrence));
  }),

  route('POST events', { body: eventFields }, call => {
    const group = call.church.groups.find(call.body.groupId);
    demand(groupActions(call, group), 'canCreateEvent');
    // The result isn't used, so this can stop the request only by throwing. It has to stand before
    // `createEvent`, which stores the event.
    checkContent(call, group, call.body);
    return presentSaved(call, createEvent(call.church, group, call.body));
  }),

  route('PUT events/{id}', { body: eventFields }, call => {
    const { church, body } = call;
    const event = findEvent(call, 'canEdit');
    const group = church.groups.find(body.groupId);
    // Moving an event needs the right to create events in the new group, on top of the right to
    // edit this one. An event that stays in its group isn't asked for it, so an organizer who may
    // not create events can still edit.
    if (group.id !== event.groupId) demand(groupActions(call, group), 'canCreateEvent');
    checkContent(call, group, body, event);
    try {
      // The edited date is looked up in the series as it is now, before `editEvent` changes it.
      const edited = findOccurrence(church, event, body.occurrence);
      return presentSaved(call, editEvent(church, group, event, edited, body));
    } catch (error) {
      // `editEvent` throws this before it changes anything, so the same request can be sent again
      // with `confirmChange`. Other errors, refusals among them, pass on.
      if (!(error instanceof NotAccepted)) throw error;
      return Response.json(error.warnings, { status: 409 });
    }
  }),

  route('DELETE events/{id}', {}, call => deleteEvent(call.church, findEvent(call, 'canEdit'))),

  route('POST events/{id}/photo', { body: { photo: z.file() } }, async call => {
    const event = findEvent(call, 'canEdit');
    // The right to edit is checked above, before the file is read into memory and kept.
    const path = keepImage(call.church, new Uint8Array(await call.body.photo.arrayBuffer()));
    // One stored image serves both sizes. The object is replaced and not altered, because
    // `addCopy` passes the same one on when a series is split.
    event.pictures = { thumbnail: path, medium: path };
    return presentSaved(call, event);
  }),

  route('DELETE events/{id}/photo', {}, call => {
    const event = findEvent(call, 'canEdit');
    // This event lets go of its picture, while an event copied from it still refers to the file.
    event.pictures = null;
    return presentSaved(call, event);
  }),

  route(
    'PUT events/{id}/invitation_settings',
    {
      body: {
        attendMaxQuantity: id,
        showGuestList: z.boolean(),
        allowAdditionalGuests: z.boolean(),
        notifyOwnerOfStatusChanges: z.boolean(),
      },
    },
    call => {
      const event = findEvent(call, 'canEdit');
      // The settings are replaced as a whole, which works because the body has to hold all four of
      // them.
      event.invitationSettings = call.body;
      return { id: event.id, invitationSettings: event.invitationSettings };
    },
  ),
];

/** Who and what an event can be given to. */
const choices: Route[] = [
  route(
    'GET groups/admin',
    { query: { action: z.enum(['CREATE_EVENT', 'EDIT_EVENT']), name: z.string().default('') } },
    call => {
      signedIn(call);
      const matches = matchesWords(call.query.name);
      // The list holds the groups in which the viewer may create events, the same right that `POST
      // events` demands.
      const found = call.church.groups.filter(
        group => groupActions(call, group).canCreateEvent.allowed && matches(group.name),
      );
      // Sorting the full list first keeps the pages in one order.
      return paged(
        sortByLabel(found, ({ name }) => name),
        call.paging,
        group => presentGroup(call, group),
      );
    },
  ),

  route('GET groups/{id}/event_owner_candidates', { query: { name: z.string().default('') } }, call => {
    const group = call.church.groups.find(call.ids.id);
    demand(groupActions(call, group), 'canViewGroupMemberList');
    const matches = matchesWords(call.query.name);
    // The candidates are the people inside the group, by the same `isInside` that `invite` uses,
    // and the name narrows them down.
    const people = peopleIn(call.church, group, isInside).filter(person => matches(nameOf(person)));
    return paged(people, call.paging, person => presentPerson(call, person));
  }),
];

export const eventRoutes = [
  ...calendars,
  ...events,
  ...choices,
  ...guestRoutes,
  ...groupingRoutes,
  ...addressRoutes,
];
