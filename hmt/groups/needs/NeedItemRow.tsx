// An item on its need's screen: who takes it and when it is needed.
import { memo } from 'react';
import { groupNeedsAnalytics } from '@/hmt/core/analytics';
import { checkEntityAction } from '@/hmt/core/apiTypes/entityActions';
import { Color } from '@/hmt/core/host/colors';
import { useColorSchemeValue } from '@/hmt/core/host/theme';
import { individualModule } from '@/hmt/core/records/individualModule';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleSelector } from '@/hmt/core/store/context';
import { Cell } from '@/hmt/kit/cells/Cell';
import { StatusIcon } from '@/hmt/kit/controls/StatusIcon';
import { CalendarDateTile } from '@/hmt/kit/details/CalendarDateTile';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { IndividualAvatar } from '@/hmt/kit/people/IndividualAvatar';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { SwipeableRow } from '@/hmt/kit/swipe/SwipeableRow';
import type { SwipeAction } from '@/hmt/kit/swipe/swipeAction';
import { AssignNeedItemLink, TakeNeedItemLink } from './NeedItemLinks';
import { needItemModule, needModule } from './needModules';
import { useCanAssignNeedItem } from './needRights';
import { deleteNeedItem, unassignNeedItem } from './needThunks';

interface OfAssignee {
  assigneeId: number | null;
}

export function NeedItemAvatar({ assigneeId }: OfAssignee) {
  const openColor = useColorSchemeValue(Color.greyLight400, Color.greyDark200);
  return assigneeId ? (
    <IndividualAvatar
      badge={<StatusIcon diameter={16} iconDiameter={10} name="Check" variant="green" />}
      id={assigneeId}
    />
  ) : (
    <IconButton diameter={40} fill={openColor} name="PersonFilledAdd" />
  );
}

export function NeedItemTakenBy({ assigneeId }: OfAssignee) {
  const name = useModuleSelector(individualModule.entitySelector(assigneeId))?.name;
  return (
    <KitText color={Color.primary} type="text10">
      <KitText color={Color.secondaryText} type="text10">
        Taken by{' '}
      </KitText>
      {name}
    </KitText>
  );
}

export const NeedItemRow = memo(function NeedItemRow({ id }: { id: number }) {
  const item = useModuleSelector(needItemModule.entitySelector(id));
  const need = useModuleSelector(needModule.entitySelector(item?.needId));
  const canAssign = useCanAssignNeedItem(id);
  const [unassign] = useSubmit(useBoundAction(unassignNeedItem));
  const [submitDeletion] = useSubmit(useBoundAction(deleteNeedItem));
  if (!item || !need) return null;

  const { assignee, name, date } = item;
  const actions: SwipeAction[] = [];
  if (assignee && checkEntityAction(item, 'canRemoveAssignment')) {
    actions.push({
      text: 'Unassign',
      type: 'grey',
      width: 88,
      async onPress() {
        groupNeedsAnalytics.sendEvent('NeedItemUnassigned', id);
        await unassign(need.id, id, assignee);
      },
    });
  }
  if (need.items.length > 1 && checkEntityAction(item, 'canDelete')) {
    actions.push({
      text: 'Delete',
      type: 'red',
      async onPress() {
        groupNeedsAnalytics.sendEvent('ItemDeleted', id);
        await submitDeletion(need.id, id);
      },
    });
  }

  function renderSubtext() {
    if (assignee) return <NeedItemTakenBy assigneeId={assignee} />;
    if (canAssign) return <AssignNeedItemLink needItemId={id} />;
    return checkEntityAction(item, 'canAssignSelf') ? <TakeNeedItemLink needItemId={id} /> : null;
  }
  const cell = (
    <Cell
      backgroundColor={Color.cardBackground}
      leftContent={<NeedItemAvatar assigneeId={assignee} />}
      minHeight={80}
      rightContent={<CalendarDateTile date={date} rounded />}
      subtext={renderSubtext()}
      text={name}
    />
  );
  return actions.length ? <SwipeableRow rightActions={actions}>{cell}</SwipeableRow> : cell;
});
