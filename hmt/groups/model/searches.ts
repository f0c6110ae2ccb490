// The searches for groups. Each result is the user's own membership of a group, with the whole group in it.
import { IndividualGroupStatus } from '@/hmt/core/apiTypes/groups';
import type { SearchRequest } from '@/hmt/core/apiTypes/records';
import { moduleFactory } from '@/hmt/core/entities/moduleFactory';
import { type RelationalId, splitRelationalId } from '@/hmt/core/entities/relationalId';
import { buildSearchConstraint, buildSearchGroup } from '@/hmt/core/records/search';
import { GroupFilterName } from './groupFilters';

const { getList } = moduleFactory;

const sendSearch = (filters: SearchRequest['filters'], configuration?: SearchRequest['configuration']) => ({
  url: 'search/individual_groups/results',
  method: 'post' as const,
  data: {
    filters,
    configuration: { columns: ['member_count'], individualGroupsId: true, ...configuration },
  },
});

/** All groups that a person belongs to, has to do with, or may soon belong to. */
function getMembershipFilters(individualId: number): SearchRequest['filters'] {
  if (!individualId) return {};
  const { Invited, Leader, Member, Requesting } = IndividualGroupStatus;
  return buildSearchGroup(
    [
      buildSearchConstraint('coach_id', 'equal', individualId),
      buildSearchConstraint('director_id', 'equal', individualId),
      buildSearchConstraint('owner_id', 'equal', individualId),
      buildSearchConstraint('individual_status_id', 'in', {
        individualId,
        statusOp: 'in',
        statusValue: [Invited, Leader, Member, Requesting],
      }),
    ],
    'or',
  );
}

export const individualGroupAdvancedSearches = {
  getIndividualGroups: getList(
    ({ currentUserId = 0 }: { currentUserId?: number }) => sendSearch(getMembershipFilters(currentUserId)),
    'membership',
  ),
  searchByName: getList(
    ({ name = '' }: { name?: string }) =>
      sendSearch(buildSearchConstraint(GroupFilterName.SearchTerm, 'contains_like', name)),
    'name_filter',
  ),
  search: getList(({ filters = {}, configuration }: Partial<SearchRequest>) =>
    sendSearch(filters, configuration),
  ),
  getIndividualGroupHistory: getList(
    ({ ids = [] }: { ids?: readonly RelationalId[] }) =>
      sendSearch(
        buildSearchConstraint(
          'group_id',
          'in',
          ids.map(id => splitRelationalId(id)[1] ?? ''),
        ),
      ),
    'history',
  ),
};
