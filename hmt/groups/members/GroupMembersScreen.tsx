// The people of a group: requests to join, leaders and members. It is also where other screens have somebody picked.
import { useEffect } from 'react';
import { groupMembersAnalytics } from '@/hmt/core/analytics';
import { checkEntityAction } from '@/hmt/core/apiTypes/entityActions';
import { useModuleExecute } from '@/hmt/core/entities/useModuleExecute';
import { groupModule } from '@/hmt/core/records/groupModule';
import { useModuleSelector } from '@/hmt/core/store/context';
import { individualGroupModule } from '@/hmt/groups/model/individualGroupModule';
import { HeaderFlatButton } from '@/hmt/kit/header/HeaderFlatButton';
import { List } from '@/hmt/kit/lists/List';
import { useModal } from '@/hmt/kit/modal/useModal';
import { useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { SearchScreen } from '@/hmt/kit/search/SearchScreen';
import { useNameSearch } from '@/hmt/kit/search/useNameSearch';
import { AddGroupMemberModal } from './AddGroupMemberModal';
import { GroupMemberCell } from './GroupMemberCell';
import { GroupMembersSectionList } from './GroupMembersSectionList';
import { renderNobodyFound } from './renderNobodyFound';

export function GroupMembersScreen() {
  const groupId = useNavigationParam('groupId', 0);
  const isReadOnly = useNavigationParam('readOnly', false);
  const title = useNavigationParam('title', 'Group Members');
  const group = useModuleSelector(groupModule.entitySelector(groupId));
  const { render, open } = useModal(AddGroupMemberModal);
  useModuleExecute(groupModule.get, { id: groupId });

  const canAdd = !isReadOnly && checkEntityAction(group, 'canAddRemoveMembers');
  return (
    <>
      <SearchScreen
        renderResults={term => <GroupMemberSearchResults groupId={groupId} term={term} />}
        rightActions={canAdd && <HeaderFlatButton onPress={open} text="Add" />}
        title={title}
      >
        <GroupMembersSectionList groupId={groupId} />
      </SearchScreen>
      {render({ groupId })}
    </>
  );
}

interface ResultsProps {
  groupId: number;
  term: string;
}

export function GroupMemberSearchResults({ groupId, term }: ResultsProps) {
  const { meta, getData } = useNameSearch(individualGroupModule.searchGroupMembers, { id: groupId }, term);
  useEffect(() => {
    if (term.length > 1) groupMembersAnalytics.sendEvent('MembersSearched', null, { State: term });
  }, [term]);
  return (
    <List
      cellComponent={GroupMemberCell}
      getData={getData}
      hideItems={term.length <= 1}
      isKeyboardAware
      meta={meta}
      renderEmpty={() => renderNobodyFound(term)}
    />
  );
}
