// The bar at the bottom of a group's details, by which the user joins it.
import type { ReactNode } from 'react';
import { groupMembersAnalytics } from '@/hmt/core/analytics';
import { checkEntityAction } from '@/hmt/core/apiTypes/entityActions';
import { GroupMembershipType, IndividualGroupStatus } from '@/hmt/core/apiTypes/groups';
import { AppConfig } from '@/hmt/core/host/AppConfig';
import { Color } from '@/hmt/core/host/colors';
import { useIsLoggedIn, useIsProfileSyncing } from '@/hmt/core/records/currentUser';
import { useModuleDispatch } from '@/hmt/core/store/context';
import { useSuccessNotification } from '@/hmt/core/store/notification';
import { useIndividualGroup } from '@/hmt/groups/model/useIndividualGroup';
import { Button, type ButtonProps } from '@/hmt/kit/buttons/Button';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { useModal } from '@/hmt/kit/modal/useModal';
import { hapticImpactMedium } from '@/hmt/kit/press/haptics';
import { Box } from '@/hmt/kit/primitives/Box';
import { HorizontalStack } from '@/hmt/kit/primitives/Stack';
import { ProfileSyncingPopup } from '@/hmt/kit/shell/ProfileSyncingPopup';
import { joinGroup, leaveGroup, withdrawRequest } from './groupMembership';

interface Props {
  individualGroupId: string;
}

const { Invited, Requesting } = IndividualGroupStatus;

const Bar = ({ children }: { children: ReactNode }) => (
  <Box backgroundColor={Color.cardBackground} borderVertical padding>
    {children}
  </Box>
);

const BarButton = (button: ButtonProps) => (
  <Bar>
    <Button fullWidth size="sm" {...button} />
  </Bar>
);

export function JoinGroupActions({ individualGroupId }: Props) {
  const isProfileSyncing = useIsProfileSyncing();
  const isLoggedIn = useIsLoggedIn();
  const { render: renderSyncingPopup, open: openSyncingPopup } = useModal(ProfileSyncingPopup);
  if (isProfileSyncing) {
    return (
      <>
        <BarButton onPress={openSyncingPopup} text="request to join" />
        {renderSyncingPopup()}
      </>
    );
  }
  if (!isLoggedIn) {
    return <BarButton onPress={() => AppConfig.navigateToSignIn()} text="sign in to join group" />;
  }
  return <MemberActions individualGroupId={individualGroupId} />;
}

function MemberActions({ individualGroupId }: Props) {
  const membership = useIndividualGroup(individualGroupId);
  const { groupId = 0, individualId = 0, status, group } = membership ?? {};
  const dispatch = useModuleDispatch();
  const showSuccess = useSuccessNotification();
  const [join, isJoining] = useSubmit(() => dispatch(joinGroup, groupId, individualId), {
    errorText: 'There was a problem joining the group',
    onSuccess: ({ data }) =>
      showSuccess(data?.status === Requesting ? 'Your request has been sent' : "You're In! Welcome!"),
  });
  const [leave, isLeaving] = useSubmit(() =>
    dispatch(status === Requesting ? withdrawRequest : leaveGroup, groupId, individualId),
  );
  const isPending = isJoining || isLeaving;

  const joining = (event: string) => ({
    analyticsEntityId: groupId,
    analyticsID: groupMembersAnalytics.prefix(event),
    isPending,
    onPress: () => void join(),
  });
  if (status === Invited) {
    return (
      <Bar>
        <HorizontalStack>
          <Button color="green" size="sm" text="accept" {...joining('InviteAccepted')} />
          <Button
            appearDisabled={false}
            color="red"
            disabled={isPending}
            onPress={() => void leave()}
            size="sm"
            text="decline"
          />
        </HorizontalStack>
      </Bar>
    );
  }
  if (status === Requesting) {
    return (
      <BarButton
        {...joining('RequestCancelled')}
        color="secondary"
        onPress={() => void leave()}
        text="Cancel Request"
        textColor={Color.primaryText}
      />
    );
  }
  if (!checkEntityAction(group, 'canJoinGroup')) return null;
  if (group?.full) return <BarButton appearDisabled onPress={hapticImpactMedium} text="Group Is Full" />;
  return group?.membershipType === GroupMembershipType.OpenToAll ? (
    <BarButton {...joining('Joined')} text="Join Group" />
  ) : (
    <BarButton {...joining('RequestedToJoin')} text="Request To Join" />
  );
}
