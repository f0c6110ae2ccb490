// The screen of a container of type "messages": the inbox as a tab, or inside one.
import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import type { PressedRow } from '@/app/lists/TemplateListFrame';
import { getPushCategoriesExcluded } from '@/app/messages/categories/pushCategories';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { getActiveTabRoute } from '@/app/navigation/navigation';
import { MessageDao } from '@/app/storage/userData/MessageDao';
import type { InboxMessage } from '@/app/storage/userData/message';
import { getSelectedCampusUuid } from '@/app/tenant/campus';
import { getActiveTenantUuid } from '@/app/tenant/tenant';
import { appState } from '@/platform/appState';
import { runtime } from '@/platform/runtime';
import { MessageRow } from './MessageRow';
import { MessageRows } from './MessageRows';
import {
  getAreMessagesBeingFetched,
  getAreMessagesLoading,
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
  useMessageRequests();
  const stored = useStoredMessages();
  const reload = () => dispatch(loadMessagesFromUserData());

  async function openRow(row: PressedRow<InboxMessage>, rowId: string) {
    open({ ...row, name: row.title ?? '', type: 'message', position: Number(rowId) + 1 });
    if (row.read_at !== null) return;
    await runtime.afterInteractions();
    if (await new MessageDao().markMessageAsRead(row.uuid)) reload();
  }

  return (
    <MessageRows
      {...stored}
      onTryAgain={reload}
      empty={<NoMessages />}
      settings={settings}
      containerStyle={containerStyle}
      rowTemplate={MessageRow}
      onRowPress={openRow}
    />
  );
}

/** Runs `act` once the transitions are over, unless the returned function is called first. */
function afterInteractions(act: () => void): () => void {
  let isCancelled = false;
  void runtime.afterInteractions().then(() => isCancelled || act());
  return () => {
    isCancelled = true;
  };
}

/** Requests new messages when the screen's tab becomes the active one, and when the app returns to the foreground. */
function useMessageRequests() {
  const dispatch = useAppDispatch();
  // All content screens of a tab have the tab's route name.
  const tab = useRoute().name;
  const isTabActive = useAppSelector(state => getActiveTabRoute(state) === tab);

  useEffect(() => {
    if (isTabActive) return afterInteractions(() => dispatch(requestMessages()));
  }, [dispatch, isTabActive]);

  useEffect(() => {
    let wasInBackground = false;
    return appState.subscribe(state => {
      if (state === 'active' && wasInBackground) void dispatch(requestMessages());
      wasInBackground = state === 'background';
    });
  }, [dispatch]);
}

/** Reloads the list when a fetch ends or the audience changes. It counts as loading until the first of these reads. */
function useStoredMessages() {
  const dispatch = useAppDispatch();
  const isFetching = useAppSelector(getAreMessagesBeingFetched);
  const audience = useAppSelector(state =>
    [getActiveTenantUuid(state), getSelectedCampusUuid(state), ...getPushCategoriesExcluded(state)].join(),
  );
  const [last, setLast] = useState({ isFetching, audience, changes: 0 });
  if (last.isFetching !== isFetching || last.audience !== audience) {
    const isStale = !isFetching || last.audience !== audience;
    setLast({ isFetching, audience, changes: last.changes + Number(isStale) });
  }

  const [hasRead, setHasRead] = useState(false);
  useEffect(() => {
    if (last.changes === 0) return;
    return afterInteractions(() => {
      dispatch(loadMessagesFromUserData());
      setHasRead(true);
    });
  }, [dispatch, last.changes]);

  const isReading = useAppSelector(getAreMessagesLoading);
  const hasFailed = useAppSelector(getHasMessagesLoadFailed);
  const loaded = useAppSelector(getMessages);
  // A failed read empties the slice's list, but leaves the rows that are shown here.
  const [messages, setMessages] = useState(loaded);
  if (!hasFailed && messages !== loaded) setMessages(loaded);

  return { messages, hasFailed, isLoading: !hasRead || isReading };
}
