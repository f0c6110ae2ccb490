// The screen of a container of type "messages": the inbox as a tab, or inside one.
import { useRoute } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import type { PressedRow } from '@/app/lists/TemplateListFrame';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { getActiveTabRoute } from '@/app/navigation/navigation';
import { MessageDao } from '@/app/storage/userData/MessageDao';
import type { InboxMessage } from '@/app/storage/userData/message';
import { appState } from '@/platform/appState';
import { runtime } from '@/platform/runtime';
import { MessageRow } from './MessageRow';
import { MessageRows } from './MessageRows';
import {
  areMessagesReady,
  getHasHistoryFailed,
  getHasMessagesLoadFailed,
  getMessages,
  loadMessagesFromUserData,
} from './messages';
import { NoMessages } from './NoMessages';
import { requestMessages } from './requestMessages';

interface Props extends Pick<ContainerProps, 'open' | 'settings'> {
  containerStyle?: StyleProp<ViewStyle>;
}

export function MessagesContainer({ open, settings, containerStyle }: Props) {
  const dispatch = useAppDispatch();
  useFreshMessages();
  const isReady = useAppSelector(areMessagesReady);
  const hasFailed = useAppSelector(getHasMessagesLoadFailed);
  const hasHistoryFailed = useAppSelector(getHasHistoryFailed);
  const loaded = useAppSelector(getMessages);
  // A failed read empties the slice's list, but leaves the rows that are shown here.
  const [messages, setMessages] = useState(loaded);
  if (!hasFailed && messages !== loaded) setMessages(loaded);

  const reload = () => dispatch(loadMessagesFromUserData());

  function tryAgain() {
    reload();
    void dispatch(requestMessages());
  }

  async function openRow(row: PressedRow<InboxMessage>, rowId: string) {
    open({ ...row, name: row.title ?? '', type: 'message', position: Number(rowId) + 1 });
    if (row.read_at !== null) return;
    await runtime.afterInteractions();
    if (await new MessageDao().markMessageAsRead(row.uuid)) reload();
  }

  return (
    <MessageRows
      messages={messages}
      isLoading={!isReady}
      hasFailed={hasFailed || hasHistoryFailed}
      onTryAgain={tryAgain}
      empty={<NoMessages />}
      settings={settings}
      containerStyle={containerStyle}
      rowTemplate={MessageRow}
      onRowPress={openRow}
    />
  );
}

/** Shows what is stored at once, and asks the server whenever the user comes to the tab or back to the app. */
function useFreshMessages() {
  const dispatch = useAppDispatch();
  // All content screens of a tab have the tab's route name.
  const tab = useRoute().name;
  const isOpen = useAppSelector(state => getActiveTabRoute(state) === tab);
  // Before the first paint, which would otherwise show the empty state.
  useLayoutEffect(() => void dispatch(loadMessagesFromUserData()), [dispatch]);
  useLayoutEffect(() => {
    if (isOpen) void dispatch(requestMessages());
  }, [dispatch, isOpen]);
  useEffect(() => {
    let wasInBackground = false;
    return appState.subscribe(state => {
      if (state === 'active' && wasInBackground) void dispatch(requestMessages());
      wasInBackground = state === 'background';
    });
  }, [dispatch]);
}
