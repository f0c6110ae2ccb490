// Requests to join, leaders and members, which come from a request each.
import { useMemo, useState } from 'react';
import { ApiStatus, type EntityId, type ModuleMeta } from '@/hmt/core/entities/status';
import { Color } from '@/hmt/core/host/colors';
import { useModuleDispatch } from '@/hmt/core/store/context';
import {
  getGroupAllIndividuals,
  getGroupLeaders,
  getGroupMembers,
  getGroupMembersAndLeaders,
  getGroupRequesting,
  useGroupMembersMeta,
} from '@/hmt/groups/model/groupPeople';
import { EmptyState } from '@/hmt/kit/buttons/EmptyState';
import { isFailure, isLoading } from '@/hmt/kit/gate/apiStatus';
import { FailureView } from '@/hmt/kit/gate/FailureView';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { SectionList } from '@/hmt/kit/lists/SectionList';
import type { Section } from '@/hmt/kit/lists/sections';
import { useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { pluralize } from '@/lib/pluralize';
import { GroupMemberCell } from './GroupMemberCell';
import { acceptAllRequests } from './memberChanges';

interface Props {
  groupId: number;
}

const createSection = (word: string, { items, paging }: ModuleMeta): Section<EntityId> => ({
  id: word,
  title: `${paging.total} ${pluralize(word, paging.total)}`,
  data: items,
});

const noMembers: Section<EntityId> = {
  id: 'Member',
  title: '',
  data: ['none'],
  renderItem: () => (
    <EmptyState
      backgroundColor={Color.cardBackground}
      icon="PeopleFilled"
      subtitle="Once members are added to this group, they will show up here."
      title="This Group Has No Members"
    />
  ),
};

function useSections(groupId: number, acceptAll: () => void): Section<EntityId>[] {
  const { leadersMeta, membersMeta, requestingMeta } = useGroupMembersMeta(groupId);
  const isReadOnly = useNavigationParam('readOnly', false);
  return useMemo(() => {
    const hasMembers = membersMeta.items.length > 0;
    if (!hasMembers && isLoading(membersMeta.status)) return [];
    const sections: Section<EntityId>[] = [];
    if (!isReadOnly && requestingMeta.items.length) {
      sections.push({
        ...createSection('Request', requestingMeta),
        rightText: 'ACCEPT ALL',
        rightTextColor: Color.primary,
        rightTextOnPress: acceptAll,
      });
    }
    const isMissing = ({ items, status }: ModuleMeta) => items.length === 0 && isFailure(status);
    if (!isMissing(leadersMeta)) sections.push(createSection('Leader', leadersMeta));
    if (!isMissing(membersMeta)) sections.push(hasMembers ? createSection('Member', membersMeta) : noMembers);
    return sections;
  }, [leadersMeta, membersMeta, requestingMeta, isReadOnly, acceptAll]);
}

export function GroupMembersSectionList({ groupId }: Props) {
  const { leadersMeta, membersMeta, requestingMeta } = useGroupMembersMeta(groupId);
  const isReadOnly = useNavigationParam('readOnly', false);
  const dispatch = useModuleDispatch();
  const [acceptAll] = useSubmit(() => dispatch(acceptAllRequests, groupId));
  const sections = useSections(groupId, acceptAll);

  const getData = useStableCallback((page?: number) => {
    if (isReadOnly) void dispatch(getGroupMembersAndLeaders, groupId, page);
    else if (page && page > 1) void dispatch(getGroupMembers, groupId, page);
    else void dispatch(getGroupAllIndividuals, groupId, page);
  });
  const retry = useStableCallback(() => {
    const { items, paging, status } = membersMeta;
    if (isFailure(leadersMeta.status)) void dispatch(getGroupLeaders, groupId);
    if (isFailure(requestingMeta.status)) void dispatch(getGroupRequesting, groupId);
    const nextPage = (items.length > 0 && paging.nextPage) || undefined;
    if (isFailure(status)) void dispatch(getGroupMembers, groupId, nextPage);
  });
  const failure = <FailureView onRetry={retry} />;
  const hasFailedAbove = [leadersMeta, requestingMeta].some(({ status }) => isFailure(status));
  const isLoaded = [leadersMeta, membersMeta].every(({ status }) => status === ApiStatus.Success);
  // Stays true while a further page loads, which would otherwise start the list anew.
  const [hasLoaded, setHasLoaded] = useState(isLoaded);
  if (isLoaded && !hasLoaded) setHasLoaded(true);
  return (
    <SectionList
      cellComponent={GroupMemberCell}
      getData={getData}
      meta={membersMeta}
      recyclesCells
      renderError={() => failure}
      // The list itself shows a failure where members are missing.
      renderHeader={hasFailedAbove && !isFailure(membersMeta.status) ? failure : null}
      sections={sections}
      shouldGetInitialData={!(isReadOnly && hasLoaded)}
      stickySectionHeadersEnabled={false}
      trackCellVisibility
    />
  );
}
