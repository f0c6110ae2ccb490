import { checkEntityActionFactory } from '@/hmt/core/apiTypes/entityActions';
import { Color } from '@/hmt/core/host/colors';
import { getDisabledOpacity } from '@/hmt/core/host/theme';
import { useModuleDispatch } from '@/hmt/core/store/context';
import { isGroupStatusPending } from '@/hmt/groups/model/statuses';
import { useIndividualGroup } from '@/hmt/groups/model/useIndividualGroup';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { useIsLastInStack, useNavigation } from '@/hmt/kit/navigation/hooks';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { LoadingIndicator } from '@/hmt/kit/primitives/LoadingIndicator';
import { leaveGroup } from './groupMembership';

const canLeaveGroup = checkEntityActionFactory('canLeaveGroup');

/** Closes the group's details when the user has left it. */
export function LeaveGroupRow({ individualGroupId }: { individualGroupId: string }) {
  const { groupId = 0, individualId = 0, status, group } = useIndividualGroup(individualGroupId) ?? {};
  const dispatch = useModuleDispatch();
  const navigation = useNavigation();
  const isLastInStack = useIsLastInStack();
  const [leave, isPending] = useSubmit(() => dispatch(leaveGroup, groupId, individualId), {
    onSuccess: ({ hasLeft }) => {
      if (hasLeft && isLastInStack() && navigation.canGoBack()) navigation.goBack();
    },
  });
  if (isGroupStatusPending(status) || !canLeaveGroup(group)) return null;
  return (
    <Box backgroundColor={Color.cardBackground} borderVertical marginTop>
      <Touchable
        activeType="opacity"
        alignItems="center"
        disabled={isPending}
        height={56}
        horizontal
        justifyContent="space-between"
        onPress={() => void leave()}
        opacity={getDisabledOpacity(isPending)}
        paddingHorizontal
      >
        <KitText color={Color.errorText} type="text7">
          Leave Group
        </KitText>
        <IconButton fill={Color.errorText} name="Exit" />
      </Touchable>
      <LoadingIndicator animating={isPending} variant="overlay" />
    </Box>
  );
}
