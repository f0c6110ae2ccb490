// Loads one message and shows it as a poll or as plain text, in the message modal or on a tab's stack.
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { LoadingView } from '@/app/design/basics/LoadingView';
import { getSettings } from '@/app/design/church/settingsSlice';
import { clearMessage, getMessageStack, type ReceivedMessage } from '@/app/messages/inbox/messages';
import { clearBadgeCount, fetchSingleMessage } from '@/app/messages/inbox/openMessage';
import type { MessageOrigin } from '@/app/messages/messageAnalytics';
import { PollMessage } from '@/app/messages/polls/PollMessage';
import type { ContentTarget } from '@/app/navigation/tabs';
import { MessageDao } from '@/app/storage/userData/MessageDao';
import { isQuestionType } from '@/app/storage/userData/message';
import { useMount } from '@/lib/hooks/useMount';
import { afterInteractions } from './afterInteractions';
import { MessageDetail } from './MessageDetail';
import { MessageUnavailable } from './MessageUnavailable';

interface Props extends MessageOrigin {
  /** Must not change: give the container a new key for another message. */
  uuid: string;
  open(target: ContentTarget): void;
  body_type?: string | null;
  body_type_uuid?: string | null;
}

export function MessageContainer({ uuid, modal, position, open, body_type, body_type_uuid }: Props) {
  const dispatch = useAppDispatch();
  const settings = useAppSelector(getSettings);
  useMount(() =>
    afterInteractions(() => {
      void dispatch(clearBadgeCount());
      if (modal) void new MessageDao().markMessageAsRead(uuid);
    }),
  );
  const { message, hasFailed } = useMessage(uuid);

  if (!message) return hasFailed ? <MessageUnavailable /> : <LoadingView />;
  const shared = { modal, position, settings };
  const bodyType = body_type ?? message.body_type;
  if (!isQuestionType(bodyType)) return <MessageDetail {...shared} message={message} open={open} />;
  return (
    <PollMessage
      {...shared}
      uuid={uuid}
      bodyType={bodyType}
      body_type_uuid={body_type_uuid ?? message.body_type_uuid}
    />
  );
}

/** Keeps the message in the stack while the caller is mounted. */
function useMessage(uuid: string) {
  const dispatch = useAppDispatch();
  const entry = useAppSelector(state => getMessageStack(state)[uuid]);
  const isAbsent = !entry;
  const hasFailed = !isAbsent && 'error' in entry;

  // An earlier failure says nothing about now: dropping it before the first paint starts a new fetch.
  const dropFailure = useEffectEvent(() => hasFailed && dispatch(clearMessage(uuid)));
  useLayoutEffect(() => void dropFailure(), []);

  useEffect(() => {
    if (isAbsent) return afterInteractions(() => dispatch(fetchSingleMessage(uuid)));
  }, [dispatch, isAbsent, uuid]);
  useEffect(() => () => void dispatch(clearMessage(uuid)), [dispatch, uuid]);

  // Closing another view of the same message clears the entry. This one stays as it is while that is read again.
  const [message, setMessage] = useState<ReceivedMessage>();
  if (entry && 'uuid' in entry && entry !== message) setMessage(entry);
  return { message, hasFailed };
}
