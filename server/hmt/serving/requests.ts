// Requests to take over a turn, and the answers that close them.
import type { Church } from '@/server/hmt/church';
import { Refusal } from '@/server/hmt/refusal';
import { type Assignment, type RosterPlace, servingOf, type TakeoverRequest } from './state';
import {
  createConflictFinder,
  createPlaceCounter,
  hasStarted,
  isOver,
  isServing,
  leaveCheckin,
  placementOf,
} from './turns';

export const openRequestsFor = (church: Church, { id }: Assignment): TakeoverRequest[] =>
  servingOf(church).requests.filter(
    ({ assignmentId, status }) => assignmentId === id && status === 'PENDING',
  );

/** Other people’s coming turns in the same team, where each of the two is free on the other’s day. */
export function findSwaps(church: Church, own: Assignment): Assignment[] {
  const { eventPosition, position } = placementOf(church, own.eventPositionId);
  const findConflict = createConflictFinder(church);
  return servingOf(church).assignments.filter(other => {
    if (other.personId === own.personId || !isServing(church, other)) return false;
    const there = placementOf(church, other.eventPositionId);
    return (
      there.position.teamId === position.teamId &&
      !hasStarted(church, there.eventPosition) &&
      !findConflict(own.personId, there.eventPosition.events) &&
      !findConflict(other.personId, eventPosition.events)
    );
  });
}

/** The category’s volunteers who are free on that day, once for each position that they hold. */
export function findReplacements(church: Church, own: Assignment): RosterPlace[] {
  const { roster, positions } = servingOf(church);
  const { eventPosition, category } = placementOf(church, own.eventPositionId);
  const findConflict = createConflictFinder(church);
  return roster.filter(
    ({ personId, positionId }) =>
      personId !== own.personId &&
      positions.find(positionId).categoryId === category.id &&
      church.people.get(personId) !== undefined &&
      !findConflict(personId, eventPosition.events),
  );
}

/** Each recipient gets a request of their own. */
export function sendRequests(
  church: Church,
  assignment: Assignment,
  recipients: Pick<TakeoverRequest, 'recipientId' | 'inExchangeId'>[],
  message: string,
): TakeoverRequest[] {
  if (openRequestsFor(church, assignment).length > 0) {
    throw new Refusal('CONFLICT', 'There is a request for this turn already');
  }
  if (recipients.length === 0) throw new Refusal('INVALID', 'Nobody is asked');
  assignment.status = 'PENDING';
  const { id: assignmentId, personId: senderId } = assignment;
  return recipients.map(recipient =>
    servingOf(church).requests.add({ ...recipient, assignmentId, senderId, status: 'PENDING', message }),
  );
}

function closeRequests(church: Church, isConcerned: (request: TakeoverRequest) => boolean): void {
  for (const request of servingOf(church).requests) {
    if (request.status === 'PENDING' && isConcerned(request)) request.status = 'CLOSED';
  }
}

function demandNotOver(church: Church, assignment: Assignment): void {
  if (isOver(church, assignment)) throw new Refusal('CONFLICT', 'It is over');
}

/** Whether the turn that a swap offers in exchange is over. */
export const isExchangeOver = (church: Church, { inExchangeId }: TakeoverRequest): boolean =>
  inExchangeId !== null && isOver(church, servingOf(church).assignments.find(inExchangeId));

/** It settles the turn, so whoever was asked to take it over isn’t needed any more. */
export function answerAssignment(
  church: Church,
  assignment: Assignment,
  status: 'ACCEPTED' | 'DECLINED',
  reason: string,
): void {
  demandNotOver(church, assignment);
  const { id, eventPositionId } = assignment;
  const isDeclining = status === 'DECLINED';
  if (assignment.status === 'DECLINED' && !isDeclining) {
    const { eventPosition } = placementOf(church, eventPositionId);
    if (createPlaceCounter(church)(eventPosition) <= 0) {
      throw new Refusal('CONFLICT', 'Somebody else has taken this place');
    }
  }
  closeRequests(church, it => it.assignmentId === id || (isDeclining && it.inExchangeId === id));
  if (isDeclining) leaveCheckin(church, assignment);
  // Who has come to a turn has come.
  if (isDeclining || assignment.status !== 'CHECKED_IN') Object.assign(assignment, { status, reason });
}

function demandOpen(church: Church, { status, assignmentId, senderId, recipientId }: TakeoverRequest): void {
  if (status === 'PENDING') return;
  const { personId } = servingOf(church).assignments.find(assignmentId);
  const isTaken = personId !== senderId && personId !== recipientId;
  throw new Refusal('CONFLICT', isTaken ? 'Somebody else has taken this turn' : 'The request is closed');
}

function handOver(church: Church, assignment: Assignment, personId: number): void {
  leaveCheckin(church, assignment);
  Object.assign(assignment, { personId, status: 'ACCEPTED', reason: '' });
}

export function acceptRequest(church: Church, request: TakeoverRequest): void {
  demandOpen(church, request);
  const { assignments } = servingOf(church);
  const { assignmentId, inExchangeId, senderId, recipientId } = request;
  const assignment = assignments.find(assignmentId);
  demandNotOver(church, assignment);
  if (isExchangeOver(church, request)) throw new Refusal('CONFLICT', 'The turn in exchange is over');
  handOver(church, assignment, recipientId);
  if (inExchangeId) handOver(church, assignments.find(inExchangeId), senderId);
  request.status = 'ACCEPTED';
  const concerned = [assignmentId, inExchangeId];
  closeRequests(
    church,
    it => concerned.includes(it.assignmentId) || concerned.includes(it.inExchangeId ?? 0),
  );
}

/** When the last one declines, the sender’s turn stays pending. */
export function declineRequest(church: Church, request: TakeoverRequest): void {
  demandOpen(church, request);
  request.status = 'DECLINED';
}
