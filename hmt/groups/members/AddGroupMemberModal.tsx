// Finds people of the church, and adds them to a group.
import { useEffect, useState } from 'react';
import type { Individual } from '@/hmt/core/apiTypes/records';
import { individualModule } from '@/hmt/core/records/individualModule';
import { useModuleDispatch } from '@/hmt/core/store/context';
import { useSuccessNotification } from '@/hmt/core/store/notification';
import { getGroupMembers } from '@/hmt/groups/model/groupPeople';
import { individualGroupModule } from '@/hmt/groups/model/individualGroupModule';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { List } from '@/hmt/kit/lists/List';
import { Modal } from '@/hmt/kit/modal/Modal';
import type { OpenedModalProps } from '@/hmt/kit/modal/useModal';
import { IndividualCell } from '@/hmt/kit/people/IndividualCell';
import { HeaderSearchBar } from '@/hmt/kit/search/SearchBar';
import { useNameSearch } from '@/hmt/kit/search/useNameSearch';
import { keyboard } from '@/platform/keyboard';
import { getChangeError, sendMemberEvent } from './memberChanges';
import { renderNobodyFound } from './renderNobodyFound';

interface Props extends OpenedModalProps {
  groupId: number;
}

export function AddGroupMemberModal({ groupId, isVisible, onClose }: Props) {
  const dispatch = useModuleDispatch();
  const showSuccess = useSuccessNotification();
  const [hasAdded, setHasAdded] = useState(false);
  const { term, setTerm, meta, getData } = useNameSearch(individualModule.search, {
    exclude: { groupIds: [groupId] },
  });

  const [add] = useSubmit(async ({ id: individualId, name }: Individual) => {
    const membership = { groupId, individualId };
    sendMemberEvent('MemberAdded', membership);
    keyboard.dismiss();
    const error = getChangeError(await dispatch(individualGroupModule.addGroupMember.execute, membership));
    if (error) return { error };
    // Who has been added leaves the results.
    getData();
    showSuccess(`${name} was added to the group`);
    setHasAdded(true);
    return {};
  });
  const [cellProps] = useState({ onPress: (individual: Individual) => void add(individual) });

  // Somebody may still be being added when the modal closes.
  const isDue = hasAdded && !isVisible;
  useEffect(() => {
    if (!isDue) return;
    setHasAdded(false);
    void dispatch(getGroupMembers, groupId);
  }, [isDue, dispatch, groupId]);
  const searchBar = (
    <HeaderSearchBar
      autoFocus
      hideCancel
      onChangeText={setTerm}
      placeholder="Search by name..."
      value={term}
    />
  );
  return (
    <Modal
      allowNotifications
      headerProps={{ children: searchBar }}
      isVisible={isVisible}
      onClose={onClose}
      title="Add Member"
      variant="fullScreen"
    >
      <List
        cellComponent={IndividualCell}
        cellProps={cellProps}
        getData={getData}
        hideItems={term.length <= 1}
        isKeyboardAware
        meta={meta}
        renderEmpty={() => renderNobodyFound(term)}
      />
    </Modal>
  );
}
