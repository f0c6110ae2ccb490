// Routes of attendance groupings, under which the people at an event are counted.
import { z } from 'zod';
import { demand } from '@/server/hmt/actions';
import type { Church } from '@/server/hmt/church';
import { groupActions } from '@/server/hmt/people/rights';
import { Refusal } from '@/server/hmt/refusal';
import { id, type Route, route, signedIn } from '@/server/hmt/route';
import { eventsOf } from './state';

/**
 * The ids 1, 2 and 3 come from the position in the list, and groups store these ids. A name put in
 * front would shift them, so new ones belong at the end.
 */
export const groupings = ['Small groups', 'Children', 'Worship'].map((name, index) => ({
  id: index + 1,
  name,
}));

/**
 * For a group without an entry this gives a new empty set, which isn't stored.
 */
const enabledIn = (church: Church, groupId: number): Set<number> =>
  eventsOf(church).groupings.get(groupId) ?? new Set();

export const groupingRoutes: Route[] = [
  route('GET church/attendance_groupings', {}, call => {
    signedIn(call);
    return groupings;
  }),

  route('GET groups/{id}/attendance_groupings', {}, call => {
    signedIn(call);
    const enabled = enabledIn(call.church, call.church.groups.find(call.ids.id).id);
    return groupings.filter(grouping => enabled.has(grouping.id));
  }),

  route('POST groups/{id}/attendance_groupings/sync', { body: { adds: z.array(id) } }, call => {
    const { church, ids, body } = call;
    demand(groupActions(call, church.groups.find(ids.id)), 'canEditGroup');
    // The whole list is checked before anything is stored, so one unknown id refuses them all.
    if (!body.adds.every(added => groupings.some(grouping => grouping.id === added))) {
      throw new Refusal('INVALID', 'There is no such attendance grouping');
    }
    // Ids are added to those already enabled: {1} with [2, 2] becomes {1, 2}.
    eventsOf(church).groupings.set(ids.id, new Set([...enabledIn(church, ids.id), ...body.adds]));
  }),
];
