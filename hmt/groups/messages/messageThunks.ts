// Writes, changes and deletes what is in a group's messages. The thunks tell the user how it went.
import { groupMessagesAnalytics } from '@/hmt/core/analytics';
import type { ApiResult } from '@/hmt/core/api/types';
import type { CommentContent, GroupMessage, MessageContent } from '@/hmt/core/apiTypes/groupRecords';
import { showErrorNotification, showSuccessNotification } from '@/hmt/core/store/notification';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { showConfirmationAlert } from '@/hmt/kit/feedback/alerts';
import { messageCommentModule, messageModule } from './messageModules';

/** Keeps a toast from covering the input of comments. */
const aboveInput = { bottomOffset: 56 };

/** Resolves to the new message's id, or to null on failure. */
export const createMessage =
  (groupId: number, data: MessageContent): ModuleThunk<Promise<number | null>> =>
  async dispatch => {
    const { createGroupMessage, getMessages } = messageModule;
    const { data: message, error } = await dispatch(createGroupMessage.execute, { groupId, data });
    if (error || !message) {
      dispatch(showErrorNotification, 'Error sending your message.', aboveInput);
      return null;
    }
    const metrics = { ContentLength: data.attachmentIds.length };
    groupMessagesAnalytics.sendEvent('MessageSent', message.id, undefined, metrics);
    dispatch(showSuccessNotification, 'Message sent.', aboveInput);
    dispatch(getMessages.actions.prependItem(message.id, { groupId }));
    return message.id;
  };

const trackedFields = ['subject', 'body', 'leadersOnly', 'pinned', 'locked'] as const;

function trackChanges(
  before: Pick<GroupMessage, (typeof trackedFields)[number]> | null,
  after: GroupMessage | undefined,
) {
  if (!before || !after) return;
  for (const field of trackedFields) {
    if (before[field] === after[field]) continue;
    const attributes = { Source: field, State: JSON.stringify(after[field]) };
    groupMessagesAnalytics.sendEvent('MessageEdited', after.id, attributes);
  }
}

export const updateMessage =
  (id: number, data: Partial<MessageContent>, showToasts = true): ModuleThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const before = messageModule.entitySelector(id)(getState());
    const reply = await dispatch(messageModule.updateMessage.execute, { id, data, mergeStrategy: 'replace' });
    if (reply.error) {
      if (showToasts) dispatch(showErrorNotification, 'Error sending your message.', aboveInput);
      return false;
    }
    trackChanges(before, reply.data);
    if (showToasts) dispatch(showSuccessNotification, 'Message sent.', aboveInput);
    return true;
  };

/** Resolves to the request's result, or to null if the user has changed their mind. */
export const deleteMessage =
  (id: number): ModuleThunk<Promise<ApiResult | null>> =>
  async (dispatch, getState) => {
    const isSure = await showConfirmationAlert({
      title: 'Delete Message?',
      message: 'Are you sure you want to delete this message?',
      confirmationText: 'Delete',
    });
    if (!isSure) return null;
    groupMessagesAnalytics.sendEvent('MessageDeletedFromSettings', id);
    const result = await dispatch(messageModule.deleteMessage.execute, { id });
    if (result.error) return result;
    const groupId = messageModule.entitySelector(id)(getState())?.groupId;
    dispatch(messageModule.getMessages.actions.deleteItem(id, { groupId }));
    dispatch(showSuccessNotification, 'Message was removed from the group');
    return result;
  };

export const addMessageComment =
  (id: number, content: CommentContent): ModuleThunk<Promise<boolean>> =>
  async dispatch => {
    const { addMessageComment, getMessageComments } = messageCommentModule;
    const { data: comment, error } = await dispatch(addMessageComment.execute, { id, ...content });
    if (error || !comment) {
      dispatch(showErrorNotification, 'Error adding comment.', aboveInput);
      return false;
    }
    const metrics = { ContentLength: content.attachmentIds.length };
    groupMessagesAnalytics.sendEvent('CommentAdded', comment.id, undefined, metrics);
    dispatch(getMessageComments.actions.prependItem(comment.id, { id }));
    return true;
  };
