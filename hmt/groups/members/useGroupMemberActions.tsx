// What can be done with a person of a group from their cell.
import type { ReactNode } from 'react';
import { checkEntityAction } from '@/hmt/core/apiTypes/entityActions';
import { IndividualGroupStatus } from '@/hmt/core/apiTypes/groups';
import { Color } from '@/hmt/core/host/colors';
import { useModuleDispatch } from '@/hmt/core/store/context';
import type { JoinedIndividualGroup } from '@/hmt/groups/model/useIndividualGroup';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { useLeaveWhenDone, useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import type { ActionSheetItem } from '@/hmt/kit/photos/actionSheet';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { makePhoneCall, sendEmail, sendText } from './contactApps';
import { changeAssistantLeader, type GroupMember, removeMember, sendMemberEvent } from './memberChanges';

const { Leader, Requesting } = IndividualGroupStatus;

interface GroupMemberActions {
  /** For an action sheet. */
  items: ActionSheetItem[];
  rightContent: ReactNode;
  /** Picks the person, where somebody is to be picked. */
  onPress?: () => void;
}

export function useGroupMemberActions(
  membership: JoinedIndividualGroup | null,
  isReadOnly: boolean,
): GroupMemberActions {
  const dispatch = useModuleDispatch();
  const leave = useLeaveWhenDone();
  const [submit] = useSubmit((change: typeof removeMember, member: GroupMember) => dispatch(change, member), {
    onSuccess: ({ hasUserLeft }) => hasUserLeft && leave(),
  });
  const pick = useNavigationParam('onIndividualSelectedOptions');
  const openCaller = useRoute(pick?.route);

  const items = membership && !isReadOnly ? getItems(membership, { dispatch, submit }) : [];
  const isPicked = Boolean(pick && membership && pick.currentlySelectedId === membership.individualId);
  return {
    items,
    rightContent: getRightContent(items.length > 0, isPicked),
    onPress:
      pick && membership
        ? () => void openCaller({ [pick.param]: membership.individualId } as object)
        : undefined,
  };
}

function getRightContent(hasActions: boolean, isPicked: boolean): ReactNode {
  if (hasActions) return <IconButton fill={Color.secondaryText} name="MoreVertical" />;
  return isPicked ? <IconButton fill={Color.primary} name="Check" /> : null;
}

interface Handlers {
  dispatch: ReturnType<typeof useModuleDispatch>;
  submit: (change: typeof removeMember, member: GroupMember) => unknown;
}

function getItems(membership: JoinedIndividualGroup, { dispatch, submit }: Handlers): ActionSheetItem[] {
  const { group, individual, individualId, groupId, status } = membership;
  const member = { groupId, individualId, status, name: individual?.name ?? '' };
  const mobile = individual?.phone?.mobile;
  const email = individual?.email;
  const isManageable = group?.ownerId !== individualId && status !== Requesting;
  const items: ActionSheetItem[] = [];

  if (
    isManageable &&
    checkEntityAction(group, 'canChangeMembersStatus') &&
    checkEntityAction(membership, 'canBecomeGroupLeader')
  ) {
    items.push({
      text: `${status === Leader ? 'Remove' : 'Assign'} As Assistant Leader`,
      onPress: () => submit(changeAssistantLeader, member),
    });
  }
  const contact = (text: string, event: string, run: () => unknown) =>
    items.push({
      text,
      onPress() {
        sendMemberEvent(event, member);
        run();
      },
    });
  if (mobile) {
    contact('Voice Call', 'MemberCalled', () => dispatch(makePhoneCall, mobile));
    contact('Text Message', 'MemberTexted', () => dispatch(sendText, mobile));
  }
  if (email) contact('Email', 'MemberEmailed', () => dispatch(sendEmail, email));
  if (isManageable && checkEntityAction(group, 'canAddRemoveMembers')) {
    items.push({ text: 'Remove', isDestructive: true, onPress: () => submit(removeMember, member) });
  }
  return items;
}
