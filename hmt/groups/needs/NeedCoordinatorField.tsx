import { Color } from '@/hmt/core/host/colors';
import { useSelectGroupMember } from '@/hmt/groups/members/useSelectGroupMember';
import { GroupRoute } from '@/hmt/groups/routes';
import { useField } from '@/hmt/kit/forms/hooks';
import { InputLabel } from '@/hmt/kit/inputs/InputCaption';
import { IndividualCell } from '@/hmt/kit/people/IndividualCell';
import { Box } from '@/hmt/kit/primitives/Box';
import { ManageNeedField, useManagedNeed } from './needForm';
import { useCanChangeNeedCoordinator } from './needRights';

export function NeedCoordinatorField() {
  const { groupId, needId } = useManagedNeed();
  const { value: coordinatorId, setValue } = useField<number>(ManageNeedField.coordinatorId);
  const canChange = useCanChangeNeedCoordinator(needId);
  const select = useSelectGroupMember({
    groupId,
    route: needId === undefined ? GroupRoute.CreateGroupNeed : GroupRoute.EditGroupNeed,
    param: 'coordinatorId',
    title: 'Assign Coordinator',
    currentlySelectedId: coordinatorId,
    onSelected: setValue,
  });
  return (
    <Box>
      <InputLabel label="Coordinator" paddingLeft />
      <Box backgroundColor={Color.cardBackground} borderVertical>
        <IndividualCell
          activeType="opacity"
          id={coordinatorId}
          onPress={canChange ? select : undefined}
          showRightChevron={canChange}
        />
      </Box>
    </Box>
  );
}
