// A person of a group in a list, with what the user can do about them.
import { memo } from 'react';
import { checkEntityAction } from '@/hmt/core/apiTypes/entityActions';
import { IndividualGroupStatus } from '@/hmt/core/apiTypes/groups';
import type { EntityId } from '@/hmt/core/entities/status';
import { Color } from '@/hmt/core/host/colors';
import { useIndividualGroup } from '@/hmt/groups/model/useIndividualGroup';
import { Cell } from '@/hmt/kit/cells/Cell';
import { useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { useOpenActionSheet } from '@/hmt/kit/photos/actionSheet';
import { GroupMemberAvatar } from './GroupMemberAvatar';
import { MemberRequestActions } from './MemberRequestActions';
import { useGroupMemberActions } from './useGroupMemberActions';
import { useGroupMemberSubtext } from './useGroupMemberSubtext';

interface Props {
  id: EntityId;
  isVisible?: boolean;
}

export const GroupMemberCell = memo(function GroupMemberCell({ id, isVisible }: Props) {
  const membership = useIndividualGroup(id);
  const isReadOnly = useNavigationParam('readOnly', false);
  const { items, rightContent, onPress } = useGroupMemberActions(membership, isReadOnly);
  const { birthday, anniversary } = useGroupMemberSubtext(membership);
  const name = membership?.individual?.name;
  const openActions = useOpenActionSheet({ items, title: name });
  if (!membership) return null;

  const hasRequest =
    membership.status === IndividualGroupStatus.Requesting &&
    checkEntityAction(membership.group, 'canChangeMembersStatus');
  return (
    <>
      <Cell
        activeType="opacity"
        backgroundColor={Color.cardBackground}
        leftContent={
          <GroupMemberAvatar isReadOnly={isReadOnly} isVisible={isVisible} membership={membership} />
        }
        minHeight={ROW_HEIGHT}
        onPress={items.length ? openActions : onPress}
        rightContent={rightContent}
        subtext={isReadOnly ? null : [birthday, anniversary]}
        text={name}
      />
      {hasRequest && <MemberRequestActions individualGroup={membership} />}
    </>
  );
});

const ROW_HEIGHT = 72;
