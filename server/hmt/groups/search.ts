// What groups can be searched for. The app's filters are named after these fields.
import { z } from 'zod';
import { meetingOf } from '@/server/hmt/people/lists';
import { type Group, isFull, statusIn } from '@/server/hmt/people/state';
import { Refusal } from '@/server/hmt/refusal';
import { id } from '@/server/hmt/route';
import { matchesWords, type SearchFields, searchBy } from '@/server/hmt/search';

/**
 * A group without the value counts as 0, so ids [4, 7] leave it out.
 */
const isOneOf = (idOf: (group: Group) => number | undefined) => ({
  in: searchBy(z.array(id), ids => (group: Group) => ids.includes(idOf(group) ?? 0)),
});

/**
 * The filter's value isn't looked at: its presence alone asks for groups where this is true.
 */
const isSet = (matches: (group: Group) => boolean) => ({ is_set: () => matches });

/**
 * Coaches and directors are kept in the same map as members, with one status per person, so giving
 * a coach another status takes the group out of this search.
 */
const hasPersonAs = (status: 'COACH' | 'DIRECTOR') => ({
  equal: searchBy(
    id,
    personId =>
      ({ statuses }: Group) =>
        statuses.get(personId) === status,
  ),
});

/**
 * Other statuses, such as COACH, and unknown keys fail validation.
 */
const ownStatus = z.strictObject({
  individualId: id,
  statusOp: z.literal('in'),
  statusValue: z.array(z.enum(['INVITED', 'LEADER', 'MEMBER', 'REQUESTING'])),
});

/**
 * Each field maps an operator to a function that turns the filter's value into a test for one
 * group. Where searchBy is used, the schema beside it describes that value.
 */
export const groupFields: SearchFields<Group> = {
  search_term: {
    contains_like: searchBy(z.string(), typed => {
      // Prepared once for each filter rather than for each group.
      const matches = matchesWords(typed);
      return ({ name }) => matches(name);
    }),
  },
  group_id: isOneOf(group => group.id),
  campus_id: isOneOf(({ campusId }) => campusId),
  group_type_id: isOneOf(({ groupType }) => groupType.id),
  area_id: isOneOf(({ area }) => area.id),
  meet_day_id: isOneOf(({ meets }) => meetingOf(meets).meetDay.id),
  meet_time_id: isOneOf(({ meets }) => meetingOf(meets).meetTime.id),
  custom_1: isOneOf(({ custom }) => custom.custom_1?.id),
  custom_2: isOneOf(({ custom }) => custom.custom_2?.id),
  custom_3: isOneOf(({ custom }) => custom.custom_3?.id),
  childcare: isSet(({ hasChildcare }) => hasChildcare),
  has_room: isSet(group => !isFull(group)),
  owner_id: {
    equal: searchBy(
      id,
      personId =>
        ({ ownerId }) =>
          ownerId === personId,
    ),
  },
  coach_id: hasPersonAs('COACH'),
  director_id: hasPersonAs('DIRECTOR'),
  individual_status_id: {
    in: searchBy(ownStatus, ({ individualId, statusValue }, { viewer }) => {
      // This stands outside the returned test, so it is settled before any group is looked at.
      // Visitors are refused with every id, even the 0 that stands for them in the membership
      // routes.
      if (individualId !== viewer?.id) throw new Refusal('FORBIDDEN', 'These are somebody else’s groups');
      // Widened to plain strings because includes would otherwise not accept statuses beyond the
      // four in the schema.
      const wanted: string[] = statusValue;
      return group => wanted.includes(statusIn(group, viewer) ?? '');
    }),
  },
};
