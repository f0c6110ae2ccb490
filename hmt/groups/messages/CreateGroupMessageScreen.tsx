import { useEffect } from 'react';
import type { MessageContent } from '@/hmt/core/apiTypes/groupRecords';
import { useCurrentUser } from '@/hmt/core/records/currentUser';
import { useModuleDispatch } from '@/hmt/core/store/context';
import { GroupRoute } from '@/hmt/groups/routes';
import { useModal } from '@/hmt/kit/modal/useModal';
import {
  useIsLastInStack,
  useLeaveWhenDone,
  useNavigation,
  useNavigationParam,
} from '@/hmt/kit/navigation/hooks';
import { MessageForm } from './MessageForm';
import { createMessage } from './messageThunks';
import { UpdateEmailModal } from './UpdateEmailModal';

export function CreateGroupMessageScreen() {
  const groupId = useNavigationParam('groupId', 0);
  const navigation = useNavigation();
  const isLastInStack = useIsLastInStack();
  const leave = useLeaveWhenDone();
  const dispatch = useModuleDispatch();
  const user = useCurrentUser();
  const needsEmail = user !== null && !user.email;
  const { render, open } = useModal(UpdateEmailModal);
  useEffect(() => {
    if (needsEmail) void open();
  }, [needsEmail, open]);

  async function send(message: MessageContent) {
    const result = await dispatch(createMessage, groupId, message);
    if (result.error) return result;
    if (!result.data) leave();
    // By then the user may have left the screen.
    else if (isLastInStack()) navigation.replace(GroupRoute.GroupMessage, { messageId: result.data.id });
    return result;
  }
  return (
    <>
      <MessageForm onSend={send} showMessageSettings />
      {render({
        message: 'In order to send a group message, you need to add an email to your profile.',
        onCancel: () => navigation.goBack(),
      })}
    </>
  );
}
