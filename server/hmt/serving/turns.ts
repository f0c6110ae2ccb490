// What follows from the rotas: who has which turn, which places are free and who could serve.
import type { AssignmentAlertType, AssignmentStatus } from '@/hmt/core/apiTypes/serving';
import { checkinOf, type Place } from '@/server/hmt/checkin/state';
import type { Church } from '@/server/hmt/church';
import type { Team } from '@/server/hmt/people/state';
import {
  type Assignment,
  type Category,
  type EventPosition,
  type Position,
  type Schedule,
  servingOf,
  type Time,
} from './state';

/** Where a turn belongs. */
export interface Placement {
  eventPosition: EventPosition;
  schedule: Schedule;
  position: Position;
  category: Category;
  team: Team;
}

export function placementOf(church: Church, eventPositionId: number): Placement {
  const { eventPositions, schedules, positions, categories } = servingOf(church);
  const eventPosition = eventPositions.find(eventPositionId);
  const schedule = schedules.find(eventPosition.scheduleId);
  const position = positions.find(eventPosition.positionId);
  const category = categories.find(schedule.categoryId);
  return { eventPosition, schedule, position, category, team: church.teams.find(position.teamId) };
}

export const startOf = ([first]: EventPosition['events']): number => Date.parse(first.start);
export const endOf = (events: EventPosition['events']): number => Date.parse(events.at(-1)!.end);

export const hasStarted = (church: Church, { events }: EventPosition): boolean =>
  startOf(events) <= church.now().getTime();

export const isOver = (church: Church, { eventPositionId }: Assignment): boolean =>
  endOf(servingOf(church).eventPositions.find(eventPositionId).events) <= church.now().getTime();

/** Who has declined doesn’t serve, nor does who has left the church. */
export const isServing = ({ people }: Church, { personId, status }: Assignment): boolean =>
  status !== 'DECLINED' && people.get(personId) !== undefined;

const isAtTurn = (place: Place, { id, personId }: Assignment) =>
  place.type === 'ASSIGNMENT' && place.id === id && place.personId === personId;

/** A pre-check counts until the turn is over; then the earlier status is back. */
export function statusOf(church: Church, assignment: Assignment): AssignmentStatus {
  const place = checkinOf(church).places.find(it => isAtTurn(it, assignment));
  if (place?.checkedInAt) return 'CHECKED_IN';
  return place && !isOver(church, assignment) ? 'PRECHECKED' : assignment.status;
}

/** Before a turn is declined or goes to somebody else. */
export function leaveCheckin(church: Church, assignment: Assignment): void {
  const checkin = checkinOf(church);
  checkin.places = checkin.places.filter(place => !isAtTurn(place, assignment));
}

/** Counts the free places at an event, from the rotas as they are now. */
export function createPlaceCounter(church: Church): (eventPosition: EventPosition) => number {
  const taken = new Map<number, number>();
  for (const assignment of servingOf(church).assignments) {
    const { eventPositionId } = assignment;
    if (isServing(church, assignment)) taken.set(eventPositionId, (taken.get(eventPositionId) ?? 0) + 1);
  }
  return ({ id, places }) => places - (taken.get(id) ?? 0);
}

type FindConflict = (
  personId: number,
  events: EventPosition['events'],
) => Extract<AssignmentAlertType, 'SCHEDULING_CONFLICT' | 'BLOCKOUT_DATE'> | null;

/** Tells why somebody can’t serve at these events: they have a turn on that day, or a blockout date. */
export function createConflictFinder(church: Church): FindConflict {
  const { assignments, eventPositions, blockoutDates } = servingOf(church);
  const days = new Map<number, Set<string>>();
  for (const assignment of assignments) {
    if (!isServing(church, assignment)) continue;
    const known = days.get(assignment.personId) ?? new Set();
    days.set(assignment.personId, known);
    for (const { day } of eventPositions.find(assignment.eventPositionId).events) known.add(day);
  }
  return (personId, events) => {
    if (events.some(({ day }) => days.get(personId)?.has(day))) return 'SCHEDULING_CONFLICT';
    const isBlocked = [...blockoutDates].some(
      ({ individualId, start, end }) =>
        individualId === personId && Date.parse(start) < endOf(events) && startOf(events) < Date.parse(end),
    );
    return isBlocked ? 'BLOCKOUT_DATE' : null;
  };
}

/** Whether a time lies in a query’s range, at least in part. */
export function isWithin(
  { start, end }: Pick<Time, 'start' | 'end'>,
  { startDate, endDate }: { startDate?: string; endDate?: string },
): boolean {
  const isLateEnough = startDate === undefined || Date.parse(end) > Date.parse(startDate);
  return isLateEnough && (endDate === undefined || Date.parse(start) <= Date.parse(endDate));
}
