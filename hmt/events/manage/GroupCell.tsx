import type { Group } from '@/hmt/core/apiTypes/records';
import { Color } from '@/hmt/core/host/colors';
import { groupModule } from '@/hmt/core/records/groupModule';
import { useModuleSelector } from '@/hmt/core/store/context';
import { useEventField } from '@/hmt/events/form/eventFields';
import { Cell, type CellProps } from '@/hmt/kit/cells/Cell';
import { CheckableAvatar } from '@/hmt/kit/people/CheckableAvatar';
import { IconButton } from '@/hmt/kit/press/IconButton';

/** The group that the form's event belongs to, or null while it isn't stored. */
export const useSelectedEventGroup = () =>
  useModuleSelector(groupModule.entitySelector(useEventField('groupId').value));

type BasicProps = Omit<CellProps, 'id'> & { group: Pick<Group, 'name' | 'images'> };

export const BasicGroupCell = ({ group, ...cell }: BasicProps) => (
  <Cell
    leftContent={
      <CheckableAvatar
        diameter={56}
        fallback={<IconButton diameter={24} fill={Color.secondaryText} name="GroupsFilled" />}
        image={group.images?.thumbnail}
        variant="square"
      />
    }
    {...cell}
    text={group.name}
  />
);

/** Renders nothing while the group isn't in the store. */
export function GroupCell({ groupId, ...cell }: Omit<CellProps, 'id'> & { groupId: number }) {
  const group = useModuleSelector(groupModule.entitySelector(groupId));
  return group && <BasicGroupCell {...cell} group={group} />;
}
