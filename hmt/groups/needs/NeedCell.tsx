// A need in its group's list.
import { memo } from 'react';
import { checkEntityAction } from '@/hmt/core/apiTypes/entityActions';
import { Color } from '@/hmt/core/host/colors';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleSelector } from '@/hmt/core/store/context';
import { GroupRoute } from '@/hmt/groups/routes';
import { Cell } from '@/hmt/kit/cells/Cell';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { IndividualAvatar } from '@/hmt/kit/people/IndividualAvatar';
import { SwipeableRow } from '@/hmt/kit/swipe/SwipeableRow';
import type { SwipeAction } from '@/hmt/kit/swipe/swipeAction';
import { needModule } from './needModules';
import { deleteNeed } from './needThunks';

export const NeedCell = memo(function NeedCell({ id }: { id: number }) {
  const need = useModuleSelector(needModule.entitySelector(id));
  const params = { needId: id };
  const open = useRoute(GroupRoute.GroupNeed, params);
  const edit = useRoute(GroupRoute.EditGroupNeed, params);
  const inform = useRoute(GroupRoute.InformGroupNeed, params);
  const [submitDeletion] = useSubmit(useBoundAction(deleteNeed));
  if (!need) return null;

  const actions: SwipeAction[] = [];
  if (checkEntityAction(need, 'canEdit')) {
    actions.push(
      { text: 'Edit', type: 'grey', onPress: () => edit() },
      { text: 'Inform', type: 'greyDark', onPress: () => inform() },
    );
  }
  if (checkEntityAction(need, 'canDelete')) {
    actions.push({
      text: 'Delete',
      type: 'red',
      async onPress() {
        await submitDeletion(id);
      },
    });
  }
  const cell = (
    <Cell
      activeType="opacity"
      backgroundColor={Color.cardBackground}
      height={72}
      leftContent={<IndividualAvatar id={need.coordinator} />}
      onPress={open}
      subtext={`${need.itemsTaken} out of ${need.totalItems} Items taken`}
      text={need.name}
      textNumberOfLines={1}
    />
  );
  return actions.length ? <SwipeableRow rightActions={actions}>{cell}</SwipeableRow> : cell;
});
