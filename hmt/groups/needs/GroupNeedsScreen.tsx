// What a group needs, and the way to ask for something.
import { checkEntityAction } from '@/hmt/core/apiTypes/entityActions';
import { useModuleExecute } from '@/hmt/core/entities/useModuleExecute';
import { groupModule } from '@/hmt/core/records/groupModule';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import { GroupRoute } from '@/hmt/groups/routes';
import { EmptyState } from '@/hmt/kit/buttons/EmptyState';
import { UnloadedScreen } from '@/hmt/kit/gate/UnloadedScreen';
import { HeaderIcon } from '@/hmt/kit/header/HeaderIcon';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { List } from '@/hmt/kit/lists/List';
import { useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { NeedCell } from './NeedCell';
import { needModule } from './needModules';

const { getGroupNeeds } = needModule;

export function GroupNeedsScreen() {
  const groupId = useNavigationParam('groupId', 0);
  const [groupMeta, loadGroup] = useModuleExecute(groupModule.get, { id: groupId });
  const group = useModuleSelector(groupModule.entitySelector(groupId));
  const dispatch = useModuleDispatch();
  const meta = useModuleSelector(getGroupNeeds.metaSelector({ groupId }));
  const getData = useStableCallback(
    (page?: number) => void dispatch(getGroupNeeds.execute, { groupId, page }),
  );
  const create = useRoute(GroupRoute.CreateGroupNeed, { groupId });
  if (!group) {
    return <UnloadedScreen onRetry={() => void loadGroup()} status={groupMeta.status} title="Needs" />;
  }

  const canCreate = checkEntityAction(group, 'canCreateNeeds');
  return (
    <>
      <ScreenHeader
        rightActions={canCreate && <HeaderIcon accessibilityLabel="New need" name="Add" onPress={create} />}
        title="Needs"
      />
      <List
        cellComponent={NeedCell}
        getData={getData}
        meta={meta}
        recyclesCells
        renderEmpty={() => (
          <EmptyState
            actionIcon="Add"
            actionOnPress={() => void create()}
            actionPermitted={canCreate}
            actionText="create a need"
            icon="ChecklistBoxed"
            subtitle={
              canCreate
                ? 'Needs are a great way to organize your group around a common cause by creating items on specific dates for others to sign up for.'
                : 'This group has no Needs'
            }
            title="Nothing Here Yet"
          />
        )}
        shouldGetInitialData
      />
    </>
  );
}
