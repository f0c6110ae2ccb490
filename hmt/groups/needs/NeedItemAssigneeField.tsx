// Who takes an item, in the form.
import { Color } from '@/hmt/core/host/colors';
import { useSelectGroupMember } from '@/hmt/groups/members/useSelectGroupMember';
import { GroupRoute } from '@/hmt/groups/routes';
import { Button } from '@/hmt/kit/buttons/Button';
import { InputLabel } from '@/hmt/kit/inputs/InputCaption';
import { IndividualCell } from '@/hmt/kit/people/IndividualCell';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { useField } from '@/lib/forms/hooks';
import { type NeedFormItem, useManagedNeed } from './needForm';
import { useCanAssignNeedItem } from './needRights';

interface Props {
  /** The item's path in the form's values. */
  path: string;
}

export function NeedItemAssigneeField({ path }: Props) {
  const { value: itemId } = useField<NeedFormItem['id']>(`${path}.id`);
  const { value: assigneeId, setValue } = useField<NeedFormItem['assigneeId']>(`${path}.assigneeId`);
  // False for an item that the server doesn't know yet.
  const canAssign = useCanAssignNeedItem(itemId);
  if (!assigneeId) return canAssign && <AssignButton itemId={itemId} onSelected={setValue} />;
  return (
    <Box fullWidth>
      <InputLabel label="Assigned To" paddingLeft />
      <Box backgroundColor={Color.cardBackground} borderVertical>
        <IndividualCell
          id={assigneeId}
          rightContent={
            <IconButton
              accessibilityLabel="Remove the assignment"
              fill={Color.secondaryText}
              name="Close"
              onPress={() => void setValue(null)}
            />
          }
        />
      </Box>
    </Box>
  );
}

interface AssignProps {
  itemId: NeedFormItem['id'];
  onSelected(individualId: number): void;
}

function AssignButton({ itemId, onSelected }: AssignProps) {
  const { groupId } = useManagedNeed();
  const select = useSelectGroupMember({
    groupId,
    route: GroupRoute.EditGroupNeed,
    param: `item${itemId}`,
    title: 'Assign Need',
    onSelected,
  });
  return <Button color="secondary" marginLeft onPress={select} size="sm" text="assign" />;
}
