// Routes for finding and joining groups, for their people and for their messages.
import { z } from 'zod';
import { sortByLabel } from '@/server/hmt/people/state';
import { paged, route } from '@/server/hmt/route';
import { filters, search } from '@/server/hmt/search';
import { membershipRoutes } from './memberships';
import { messageRoutes } from './messages';
import { presentOwnMembership } from './present';
import { groupFields } from './search';
import { uploadRoutes } from './uploads';

/** Replies are always complete, whatever columns are asked for. */
const configuration = z
  .strictObject({ columns: z.array(z.string()).optional(), individualGroupsId: z.boolean().optional() })
  .optional();

const searchRoute = route(
  'POST search/individual_groups/results',
  { body: { filters, configuration } },
  call => {
    const found = call.church.groups.filter(search(call.body.filters, groupFields, call));
    return paged(
      sortByLabel(found, ({ name }) => name),
      call.paging,
      group => presentOwnMembership(call, group),
    );
  },
);

export const groupRoutes = [searchRoute, ...membershipRoutes, ...messageRoutes, ...uploadRoutes];
