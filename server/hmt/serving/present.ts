// Turns assignments, schedules and requests into the records that replies hold.
import type {
  AssignmentState,
  AssignmentSwap,
  IndividualServingPosition,
  IndividualServingPositionTime,
  IndividualServingPreferences,
  OpenEventPosition,
  ScheduledPerson,
  ServingAssignment,
  ServingAttachment,
  ServingEvent,
  ServingReplacement,
  ServingSchedule,
  SwapCandidate,
  SwapEvent,
} from '@/hmt/core/apiTypes/servingRecords';
import { action } from '@/server/hmt/actions';
import { presentPerson, presentPictures } from '@/server/hmt/people/present';
import { nameOf, type Person } from '@/server/hmt/people/state';
import type { Viewing } from '@/server/hmt/route';
import { completeAddress } from './plans';
import { assignmentActions } from './rights';
import {
  type Assignment,
  type EventPosition,
  type PreferredTime,
  type RosterPlace,
  type Schedule,
  servingOf,
  type TakeoverRequest,
  type Time,
} from './state';
import { type createConflictFinder, placementOf, statusOf } from './turns';

const presentTime = ({ day, ...event }: Time): ServingEvent => event;

const nameIt = ({ id, name }: { id: number; name: string }) => ({ id, name });

const presentVolunteer = (viewing: Viewing, { personId }: Assignment) =>
  presentPerson(viewing, viewing.church.people.find(personId));

const presentState = <Volunteer>(
  viewing: Viewing,
  assignment: Assignment,
  individual: Volunteer,
): AssignmentState<Volunteer> => ({
  id: assignment.id,
  status: statusOf(viewing.church, assignment),
  assignmentSwapId: null,
  replacementId: null,
  actions: assignmentActions(viewing, assignment),
  volunteer: { individual },
});

export function presentAssignment(viewing: Viewing, assignment: Assignment): ServingAssignment {
  const { eventPosition, schedule, position, category, team } = placementOf(
    viewing.church,
    assignment.eventPositionId,
  );
  return {
    ...presentState(viewing, assignment, presentVolunteer(viewing, assignment)),
    scheduleId: schedule.id,
    eventPositionId: eventPosition.id,
    categoryId: category.id,
    event: presentTime(eventPosition.events[0]),
    associatedEvents: eventPosition.events.map(presentTime),
    position: nameIt(position),
    team: nameIt(team),
    schedule: {
      samePeopleServeAllTimes: category.samePeopleServeAllTimes,
      events: schedule.events.map(presentTime),
      associatedTimes: schedule.associatedTimes.map(presentTime),
    },
  };
}

/** A turn as it was when the request was sent: an accepted request has given it to somebody else. */
function presentTurnOf(viewing: Viewing, assignmentId: number, personId: number): ServingAssignment {
  const { church } = viewing;
  const assignment = presentAssignment(viewing, servingOf(church).assignments.find(assignmentId));
  return { ...assignment, volunteer: { individual: presentPerson(viewing, church.people.find(personId)) } };
}

/** To the recipient, it is the sender’s turn with the request’s id. */
export const presentOffer = (viewing: Viewing, request: TakeoverRequest): ServingAssignment => ({
  ...presentTurnOf(viewing, request.assignmentId, request.recipientId),
  status: 'PENDING',
  assignmentSwapId: request.inExchangeId ? request.id : null,
  replacementId: request.inExchangeId ? null : request.id,
  actions: { canFindReplacement: action(false) },
});

export const presentSwap = (
  viewing: Viewing,
  { id, assignmentId, senderId, recipientId }: TakeoverRequest,
  inExchangeId: number,
): AssignmentSwap => ({
  id,
  contextData: {
    sourceAssignment: presentTurnOf(viewing, assignmentId, senderId),
    destinationAssignment: presentTurnOf(viewing, inExchangeId, recipientId),
  },
});

export function presentReplacement(
  viewing: Viewing,
  { id, assignmentId, senderId, recipientId }: TakeoverRequest,
  status: ServingReplacement['status'],
): ServingReplacement {
  const assignment = presentTurnOf(viewing, assignmentId, senderId);
  return { id, status, individualId: recipientId, scheduleId: assignment.scheduleId, assignment };
}

export function presentSwapEvent(viewing: Viewing, assignment: Assignment): SwapEvent {
  const { eventPosition, schedule } = placementOf(viewing.church, assignment.eventPositionId);
  const [first, ...others] = eventPosition.events;
  const associatedTimes = [...others, ...schedule.associatedTimes].sort(
    (a, b) => Date.parse(a.start) - Date.parse(b.start),
  );
  return { ...presentTime(first), contextData: { associatedTimes: associatedTimes.map(presentTime) } };
}

export function presentSwapCandidate(viewing: Viewing, assignment: Assignment): SwapCandidate {
  const { position, team } = placementOf(viewing.church, assignment.eventPositionId);
  const individual = presentPerson(viewing, viewing.church.people.find(assignment.personId));
  return {
    id: assignment.id,
    contextData: { team: nameIt(team), position: nameIt(position), individual },
  };
}

function presentScheduled(viewing: Viewing, assignment: Assignment): AssignmentState<ScheduledPerson> {
  const person = viewing.church.people.find(assignment.personId);
  const { id, firstName, lastName, pictures } = person;
  const images = presentPictures(pictures, viewing.origin);
  return presentState(viewing, assignment, { id, name: nameOf(person), firstName, lastName, images });
}

export function presentSchedule(viewing: Viewing, schedule: Schedule): ServingSchedule {
  const { church } = viewing;
  const { eventPositions, assignments } = servingOf(church);
  const positions = eventPositions.filter(({ scheduleId }) => scheduleId === schedule.id);
  const turns = new Map(positions.map(({ id }): [number, Assignment[]] => [id, []]));
  for (const assignment of assignments) {
    if (church.people.get(assignment.personId)) turns.get(assignment.eventPositionId)?.push(assignment);
  }
  const people = positions.map(eventPosition => {
    const { position, team } = placementOf(church, eventPosition.id);
    const present = () => turns.get(eventPosition.id)!.map(it => presentScheduled(viewing, it));
    return { eventPosition, position, team, assignments: present() };
  });
  return {
    id: schedule.id,
    name: schedule.name,
    events: schedule.events.map(event => {
      const here = people.filter(({ eventPosition }) => eventPosition.events.includes(event));
      const teams = new Set(here.map(({ team }) => team));
      return {
        ...presentTime(event),
        eventTeams: [...teams].map(team => ({
          id: team.id,
          team: nameIt(team),
          eventPositions: here
            .filter(it => it.team === team)
            .map(({ eventPosition, position, assignments }) => ({
              id: eventPosition.id,
              position: nameIt(position),
              assignments,
            })),
        })),
      };
    }),
  };
}

export interface Opening {
  person: Person;
  eventPosition: EventPosition;
}

export function presentOpening(
  { church }: Viewing,
  { person, eventPosition }: Opening,
  findConflict: ReturnType<typeof createConflictFinder>,
): OpenEventPosition {
  const { schedule, position, category } = placementOf(church, eventPosition.id);
  const { id, events } = eventPosition;
  const conflict = findConflict(person.id, events);
  return {
    id: `${person.id}:${id}`,
    individualId: person.id,
    alerts: conflict ? [{ type: conflict }] : [],
    eventPosition: {
      id,
      scheduleId: schedule.id,
      start: events[0].start,
      position: nameIt(position),
      associatedTimes: schedule.associatedTimes.map(presentTime),
      ...(category.samePeopleServeAllTimes
        ? { events: events.map(presentTime) }
        : { event: presentTime(events[0]) }),
    },
  };
}

export const presentFiles = (viewing: Viewing, { id }: EventPosition): ServingAttachment[] =>
  placementOf(viewing.church, id).position.files.map(({ id, type, label, url }) => ({
    id,
    sourceType: type,
    label,
    url: completeAddress(viewing, url),
  }));

export function presentRosterPlace({ church }: Viewing, place: RosterPlace): IndividualServingPosition {
  const { name, teamId } = servingOf(church).positions.find(place.positionId);
  return {
    id: place.id,
    name,
    team: nameIt(church.teams.find(teamId)),
    volunteer: { individualId: place.personId },
  };
}

export function presentPreferredTime(
  { church }: Viewing,
  time: PreferredTime,
): IndividualServingPositionTime {
  const { roster, positions } = servingOf(church);
  const { personId, positionId } = roster.find(time.positionId);
  return { ...time, individualId: personId, categoryId: positions.find(positionId).categoryId };
}

export const presentPreferences = ({ church }: Viewing, { id }: Person): IndividualServingPreferences => ({
  individualId: id,
  serveWithFamily: false,
  preferenceType: 'UNLIMITED',
  preference: null,
  ...servingOf(church).preferences.get(id),
});
