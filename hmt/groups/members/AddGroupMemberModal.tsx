// Finds people of the church, and adds them to a group.
import { memo, useEffect, useMemo, useState } from 'react';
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
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { keyboard } from '@/platform/keyboard';
import { getChangeError, sendMemberEvent } from './memberChanges';
import { renderNobodyFound } from './renderNobodyFound';

interface Props extends OpenedModalProps {
  groupId: number;
}

export function AddGroupMemberModal({ groupId, isVisible, onClose }: Props) {
  const dispatch = useModuleDispatch();
  const [hasAdded, setHasAdded] = useState(false);
  const { term, setTerm, meta, getData } = useNameSearch(individualModule.search, {
    exclude: { groupIds: [groupId] },
  });

  const onAdded = useStableCallback(() => {
    // Who has been added leaves the results.
    getData(1);
    setHasAdded(true);
  });
  const cellProps = useMemo(() => ({ groupId, onAdded }), [groupId, onAdded]);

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
      <List<number, Omit<CandidateProps, 'id'>>
        cellComponent={CandidateCell}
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

interface CandidateProps {
  id: number;
  groupId: number;
  onAdded(): void;
}

/** Each row submits on its own, so that several people can be added at the same time. */
const CandidateCell = memo(function CandidateCell({ id, groupId, onAdded }: CandidateProps) {
  const dispatch = useModuleDispatch();
  const showSuccess = useSuccessNotification();
  const [add] = useSubmit(async ({ id: individualId, name }: Individual) => {
    const membership = { groupId, individualId };
    sendMemberEvent('MemberAdded', membership);
    keyboard.dismiss();
    const error = getChangeError(await dispatch(individualGroupModule.addGroupMember.execute, membership));
    if (error) return { error };
    onAdded();
    showSuccess(`${name} was added to the group`);
    return {};
  });
  return <IndividualCell id={id} onPress={person => void add(person)} />;
});
