// Routes of places that nobody has taken yet.
import { z } from 'zod';
import type { Church } from '@/server/hmt/church';
import { Refusal } from '@/server/hmt/refusal';
import { id, paged, type Route, route } from '@/server/hmt/route';
import { type Opening, presentAssignment, presentOpening } from './present';
import { answerAssignment } from './requests';
import { demandDecision, demandFamily, demandRelative } from './rights';
import { type EventPosition, servingOf } from './state';
import { createConflictFinder, createPlaceCounter, hasStarted, startOf } from './turns';

const isOnTeam = (church: Church, { positionId }: EventPosition, personId: number) =>
  church.teams.find(servingOf(church).positions.find(positionId).teamId).members.has(personId);

export const openPositionRoutes: Route[] = [
  route(
    'GET scheduling/families/{id}/open_event_positions',
    { query: { after: z.iso.datetime({ offset: true }), excludedIndividualIds: z.array(id).default([]) } },
    call => {
      const { church, ids, query } = call;
      demandFamily(call, ids.id);
      const members = church.families
        .find(ids.id)
        .members.filter(member => !query.excludedIndividualIds.includes(member))
        .flatMap(member => church.people.get(member) ?? []);
      const countFree = createPlaceCounter(church);
      const after = Math.max(Date.parse(query.after), church.now().getTime());
      const openings = servingOf(church)
        .eventPositions.filter(it => startOf(it.events) > after && countFree(it) > 0)
        .sort((a, b) => startOf(a.events) - startOf(b.events))
        .flatMap((eventPosition): Opening[] =>
          members
            .filter(person => isOnTeam(church, eventPosition, person.id))
            .map(person => ({ person, eventPosition })),
        );
      const findConflict = createConflictFinder(church);
      return paged(openings, call.paging, opening => presentOpening(call, opening, findConflict));
    },
  ),

  route('GET scheduling/individuals/{id}/open_event_positions/{positionId}', {}, call => {
    const { church, ids } = call;
    const person = demandRelative(call, ids.id);
    const eventPosition = servingOf(church).eventPositions.find(ids.positionId);
    const isOpen = !hasStarted(church, eventPosition) && createPlaceCounter(church)(eventPosition) > 0;
    if (!isOpen || !isOnTeam(church, eventPosition, person.id)) {
      throw new Refusal('NOT_FOUND', 'The position isn’t open');
    }
    return presentOpening(call, { person, eventPosition }, createConflictFinder(church));
  }),

  route(
    'POST scheduling/event_positions/{id}/assignments',
    {
      body: {
        individualIds: z.array(id).length(1),
        status: z.literal('ACCEPTED'),
        notifyScheduleOrganizer: z.boolean(),
        updateExistingStatus: z.literal(true),
        updateNotified: z.boolean(),
      },
    },
    call => {
      const { church, ids, body } = call;
      const { assignments, eventPositions } = servingOf(church);
      const person = demandDecision(call, body.individualIds[0]!);
      const eventPosition = eventPositions.find(ids.id);
      const { id: eventPositionId } = eventPosition;
      if (!isOnTeam(church, eventPosition, person.id)) throw new Refusal('INVALID', 'It is for another team');
      if (hasStarted(church, eventPosition)) throw new Refusal('CONFLICT', 'It has begun');
      // Who has declined can change their mind.
      const [known] = assignments.filter(
        it => it.eventPositionId === eventPositionId && it.personId === person.id,
      );
      if (known) {
        answerAssignment(church, known, 'ACCEPTED', '');
        return [presentAssignment(call, known)];
      }
      if (createPlaceCounter(church)(eventPosition) <= 0) {
        throw new Refusal('CONFLICT', 'Somebody else has taken this place');
      }
      const added = assignments.add({ eventPositionId, personId: person.id, status: 'ACCEPTED', reason: '' });
      return [presentAssignment(call, added)];
    },
  ),
];
