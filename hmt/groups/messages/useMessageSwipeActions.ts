import { groupMessagesAnalytics } from '@/hmt/core/analytics';
import { checkEntityAction } from '@/hmt/core/apiTypes/entityActions';
import type { GroupMessage } from '@/hmt/core/apiTypes/groupRecords';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { GroupRoute } from '@/hmt/groups/routes';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import type { SwipeAction } from '@/hmt/kit/swipe/swipeAction';
import { deleteMessage } from './messageThunks';

/** What the user may do with a message from its row. */
export function useMessageSwipeActions(message: Pick<GroupMessage, 'id' | 'actions'> | null): SwipeAction[] {
  const openEditor = useRoute(GroupRoute.EditGroupMessage);
  const [submitDeletion] = useSubmit(useBoundAction(deleteMessage));
  if (!message) return [];
  const { id: messageId } = message;
  const actions: SwipeAction[] = [];
  if (checkEntityAction(message, 'canEdit')) {
    const edit = () => openEditor({ messageId, shouldReplaceRoute: true });
    actions.push({ text: 'Edit', type: 'grey', onPress: edit });
  }
  if (checkEntityAction(message, 'canDelete')) {
    actions.push({
      text: 'Delete',
      type: 'red',
      async onPress() {
        groupMessagesAnalytics.sendEvent('MessageDeletedFromSwipe', messageId);
        await submitDeletion(messageId);
      },
    });
  }
  return actions;
}
