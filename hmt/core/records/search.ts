// Filters of the server's searches.
import { IndividualGroupStatus } from '@/hmt/core/apiTypes/groups';
import type { SearchConstraint, SearchFilter, SearchGroup } from '@/hmt/core/apiTypes/records';

export const buildSearchConstraint = (id: string, operator: string, value?: unknown): SearchConstraint => ({
  id,
  operator,
  value,
});

export const buildSearchGroup = (
  conditions: SearchFilter[],
  operator: SearchGroup['operator'],
): SearchGroup => ({ conditions, operator });

interface GroupEvent {
  eventId: number;
  groupId: number;
  /**
   * Left out or empty, it adds no constraint.
   */
  name?: string;
}

/** The people of a group who have no status yet for an event. */
export function getGroupEventIndividualFilters({ eventId, groupId, name }: GroupEvent): SearchGroup {
  const { Leader, Member } = IndividualGroupStatus;
  // These two always apply: the person is a leader or member of the group, and has no status set
  // for the event.
  const constraints = [
    buildSearchConstraint('group', 'equal', {
      group_id: groupId,
      status_op: 'in',
      status_value: [Leader, Member],
    }),
    buildSearchConstraint('event', 'equal', {
      event_id: eventId,
      check_type: 'status',
      status_op: 'is_not_set',
      event_op: 'equal',
    }),
  ];
  // Joined by `and`, so the name narrows the result further. Event 3, group 4 and "Ann" give three
  // conditions; with an empty name there are two.
  if (name) constraints.push(buildSearchConstraint('name', 'space_to_wildcard', name));
  return buildSearchGroup(constraints, 'and');
}
