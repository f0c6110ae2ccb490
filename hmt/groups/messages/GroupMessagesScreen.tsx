// What a group has written, and the way to write something.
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
import { GroupMessageCell } from './GroupMessageCell';
import { messageModule } from './messageModules';

const { getMessages } = messageModule;

export function GroupMessagesScreen() {
  const groupId = useNavigationParam('groupId', 0);
  const [groupMeta, loadGroup] = useModuleExecute(groupModule.get, { id: groupId });
  const group = useModuleSelector(groupModule.entitySelector(groupId));
  const dispatch = useModuleDispatch();
  const meta = useModuleSelector(getMessages.metaSelector({ groupId }));
  const getData = useStableCallback((page?: number) => void dispatch(getMessages.execute, { groupId, page }));
  const compose = useRoute(GroupRoute.CreateGroupMessage, { groupId });
  if (!group) {
    return <UnloadedScreen onRetry={() => void loadGroup()} status={groupMeta.status} title="Messages" />;
  }

  const canCompose = checkEntityAction(group, 'canAddGroupMessage');
  return (
    <>
      <ScreenHeader
        rightActions={
          canCompose && (
            <HeaderIcon
              accessibilityLabel="New message"
              name="Compose"
              onPress={compose}
              testID="createMessage"
            />
          )
        }
        title="Messages"
      />
      <List
        cellComponent={GroupMessageCell}
        getData={getData}
        meta={meta}
        recyclesCells
        renderEmpty={() => (
          <EmptyState
            actionIcon="Compose"
            actionOnPress={() => void compose()}
            actionPermitted={canCompose}
            actionText="create a message"
            icon="MessagesNew"
            subtitle={
              canCompose
                ? 'Group Messages are a great way to start historical threads with your group.'
                : 'This group has no Messages.'
            }
            title="Nothing Here Yet"
          />
        )}
        shouldGetInitialData
      />
    </>
  );
}
