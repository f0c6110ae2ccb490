import { memo, useEffect, useState } from 'react';
import { AppConfig } from '@/hmt/core/host/AppConfig';
import { useModuleDispatch } from '@/hmt/core/store/context';
import { MessageComposer } from './MessageComposer';
import { addMessageComment } from './messageThunks';

interface Props {
  messageId: number;
  isClosed: boolean;
  onCommentAdded(): void;
  testID?: string;
}

const discardQuestion = {
  title: 'Discard Comment?',
  message: 'Are you sure you want to discard your comment?',
};

const nothing = { thread: '', text: '' };

/** What the user was writing when their sign-in ended. They find it in the same thread once they are signed in again. */
let unsent = nothing;

export const MessageCommentInput = memo(function MessageCommentInput({
  messageId,
  isClosed,
  onCommentAdded,
  testID,
}: Props) {
  const dispatch = useModuleDispatch();
  const [thread] = useState(() => `${AppConfig.orgKey} ${AppConfig.userKey} ${messageId}`);
  const [initialBody] = useState(() => (unsent.thread === thread ? unsent.text : ''));
  useEffect(() => {
    if (initialBody) unsent = nothing;
  }, [initialBody]);
  async function send(body: string, attachmentIds: number[]) {
    const result = await dispatch(addMessageComment, messageId, { body, attachmentIds });
    if (result.error) return result;
    onCommentAdded();
    return result;
  }
  return (
    <MessageComposer
      discardQuestion={discardQuestion}
      errorText="Error adding comment."
      initialBody={initialBody}
      isClosed={isClosed}
      onSend={send}
      onSignedOut={text => {
        unsent = { thread, text };
      }}
      placeholder="Comment..."
      testID={testID}
    />
  );
});
