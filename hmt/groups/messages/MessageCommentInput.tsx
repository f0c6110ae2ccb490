import { memo } from 'react';
import { useModuleDispatch } from '@/hmt/core/store/context';
import { MessageComposer } from './MessageComposer';
import { messageModule } from './messageModules';
import { addMessageComment } from './messageThunks';

interface Props {
  messageId: number;
  isClosed: boolean;
  onCommentAdded(): void;
  testID?: string;
}

export const MessageCommentInput = memo(function MessageCommentInput({
  messageId,
  isClosed,
  onCommentAdded,
  testID,
}: Props) {
  const dispatch = useModuleDispatch();
  async function send(body: string, attachmentIds: number[]) {
    const result = await dispatch(addMessageComment, messageId, { body, attachmentIds });
    if (result.error) return result;
    // For the latest comment, which the list of messages shows.
    void dispatch(messageModule.getMessage.execute, { id: messageId });
    onCommentAdded();
    return result;
  }
  return (
    <MessageComposer
      errorText="Error adding comment."
      isClosed={isClosed}
      onSend={send}
      placeholder="Comment..."
      testID={testID}
    />
  );
});
