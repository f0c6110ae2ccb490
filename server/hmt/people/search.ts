// What people can be searched for. The areas add their own fields here.
import { z } from 'zod';
import { demand } from '@/server/hmt/actions';
import { eventActions } from '@/server/hmt/events/rights';
import { eventsOf } from '@/server/hmt/events/state';
import { id } from '@/server/hmt/route';
import { matchesWords, type SearchFields, searchBy } from '@/server/hmt/search';
import { groupActions } from './rights';
import { isInside, nameOf, type Person } from './state';

const status = z.enum(['REQUESTING', 'INVITED', 'MEMBER', 'LEADER', 'MAIN_LEADER', 'DIRECTOR', 'COACH']);

const groupStatus = z.strictObject({
  group_id: id,
  status_op: z.literal('in'),
  status_value: z.array(status),
});

/** Whether they have neither answered nor been invited. */
const eventStatus = z.strictObject({
  event_id: id,
  check_type: z.literal('status'),
  status_op: z.literal('is_not_set'),
  event_op: z.literal('equal'),
});

export const personFields: SearchFields<Person> = {
  name: {
    space_to_wildcard: searchBy(z.string(), typed => {
      const matches = matchesWords(typed);
      return person => matches(nameOf(person));
    }),
  },
  group: {
    equal: searchBy(groupStatus, ({ group_id, status_value }, viewing) => {
      const group = viewing.church.groups.find(group_id);
      const { statuses } = group;
      // Else the leaders of one group could list the people of every other.
      const isOfMembers = status_value.every(isInside);
      demand(groupActions(viewing, group), isOfMembers ? 'canViewGroupMemberList' : 'canChangeMembersStatus');
      return ({ id }) => status_value.includes(statuses.get(id) as z.infer<typeof status>);
    }),
  },
  event: {
    equal: searchBy(eventStatus, ({ event_id }, viewing) => {
      const event = eventsOf(viewing.church).events.find(event_id);
      // Whom the search leaves out has answered, which a hidden guest list keeps to those who manage the event.
      demand(eventActions(viewing, event), 'canEdit');
      return ({ id }) => !event.answers.has(id);
    }),
  },
};
