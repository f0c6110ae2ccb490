import { memo } from 'react';
import { useModuleDispatch } from '@/hmt/core/store/context';
import { MessageComposer } from './MessageComposer';
import { messageModule } from './messageModules';
import { addMessageComment } from './messageThunks';

interface Props {
  messageId: number;
  onCommentAdded(): void;
  testID?: string;
}

export const MessageCommentInput = memo(function MessageCommentInput({
  messageId,
  onCommentAdded,
  testID,
}: Props) {
  const dispatch = useModuleDispatch();
  async function send(body: string, attachmentIds: number[]) {
    if (!(await dispatch(addMessageComment, messageId, { body, attachmentIds }))) return false;
    // For the latest comment, which the list of messages shows.
    void dispatch(messageModule.getMessage.execute, { id: messageId });
    onCommentAdded();
    return true;
  }
  return <MessageComposer onSend={send} placeholder="Comment..." testID={testID} />;
});
