import { Color } from '@/hmt/core/host/colors';
import { individualModule } from '@/hmt/core/records/individualModule';
import { useModuleSelector } from '@/hmt/core/store/context';
import { useSelectGroupMember } from '@/hmt/groups/members/useSelectGroupMember';
import { GroupRoute } from '@/hmt/groups/routes';
import { Cell } from '@/hmt/kit/cells/Cell';
import { InputLabel } from '@/hmt/kit/inputs/InputCaption';
import { BasicIndividualCell } from '@/hmt/kit/people/IndividualCell';
import { Box } from '@/hmt/kit/primitives/Box';
import { useField } from '@/lib/forms/hooks';
import { ManageNeedField, useManagedNeed } from './needForm';
import { useCanChangeNeedCoordinator } from './needRights';

export function NeedCoordinatorField() {
  const { groupId, needId } = useManagedNeed();
  const { value: coordinatorId, setValue } = useField<number>(ManageNeedField.coordinatorId);
  const coordinator = useModuleSelector(individualModule.entitySelector(coordinatorId));
  const canChange = useCanChangeNeedCoordinator(needId);
  const select = useSelectGroupMember({
    groupId,
    route: needId === undefined ? GroupRoute.CreateGroupNeed : GroupRoute.EditGroupNeed,
    param: 'coordinatorId',
    title: 'Assign Coordinator',
    currentlySelectedId: coordinatorId,
    onSelected: setValue,
  });
  const cell = {
    activeType: 'opacity',
    onPress: canChange ? select : undefined,
    showRightChevron: canChange,
  } as const;
  return (
    <Box>
      <InputLabel label="Coordinator" paddingLeft />
      <Box backgroundColor={Color.cardBackground} borderVertical>
        {coordinator ? (
          <BasicIndividualCell {...cell} individual={coordinator} />
        ) : (
          <Cell {...cell} minHeight={56} text="Choose a coordinator" />
        )}
      </Box>
    </Box>
  );
}
