// The screen of a container of type "messages": the inbox as a tab, or inside one.
import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useAppDispatch, useAppSelector, useAppStore } from '@/app/core/store/hooks';
import type { RootState } from '@/app/core/store/state';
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
  const hasRead = useInboxSync();
  const isReading = useAppSelector(getAreMessagesLoading);
  const hasFailed = useAppSelector(getHasMessagesLoadFailed);
  const loaded = useAppSelector(getMessages);
  // A failed read empties the slice's list, but leaves the rows that are shown here.
  const [messages, setMessages] = useState(loaded);
  if (!hasFailed && messages !== loaded) setMessages(loaded);

  const reload = () => dispatch(loadMessagesFromUserData());

  async function openRow(row: PressedRow<InboxMessage>, rowId: string) {
    open({ ...row, name: row.title ?? '', type: 'message', position: Number(rowId) + 1 });
    if (row.read_at !== null) return;
    await runtime.afterInteractions();
    if (await new MessageDao().markMessageAsRead(row.uuid)) reload();
  }

  return (
    <MessageRows
      messages={messages}
      isLoading={!hasRead || isReading}
      hasFailed={hasFailed}
      onTryAgain={reload}
      empty={<NoMessages />}
      settings={settings}
      containerStyle={containerStyle}
      rowTemplate={MessageRow}
      onRowPress={openRow}
    />
  );
}

/** Keeps the slice's list current while the screen is mounted. Returns whether its first read has started. */
function useInboxSync(): boolean {
  const store = useAppStore();
  // All content screens of a tab have the tab's route name.
  const tab = useRoute().name;
  const [hasRead, setHasRead] = useState(false);

  useEffect(() => {
    let isMounted = true;
    const afterInteractions = (act: () => unknown) =>
      runtime.afterInteractions().then(() => isMounted && act());
    const read = () => {
      store.dispatch(loadMessagesFromUserData());
      setHasRead(true);
    };
    const request = () => store.dispatch(requestMessages());

    // A subscription sees every change; a render would miss a fetch that starts and ends within one batch.
    let last = selectWatched(store.getState());
    const unsubscribe = store.subscribe(() => {
      const former = last;
      last = selectWatched(store.getState());
      const hasFetchEnded = former.isFetching && !last.isFetching;
      if (hasFetchEnded || last.audience !== former.audience) void afterInteractions(read);
      if (last.activeTab === tab && former.activeTab !== tab) void afterInteractions(request);
    });

    let wasInBackground = false;
    const stopWatchingAppState = appState.subscribe(state => {
      if (state === 'active' && wasInBackground) void request();
      wasInBackground = state === 'background';
    });

    void afterInteractions(request);
    return () => {
      isMounted = false;
      unsubscribe();
      stopWatchingAppState();
    };
  }, [store, tab]);

  return hasRead;
}

const selectWatched = (state: RootState) => ({
  isFetching: getAreMessagesBeingFetched(state),
  activeTab: getActiveTabRoute(state),
  audience: [
    getActiveTenantUuid(state),
    getSelectedCampusUuid(state),
    ...getPushCategoriesExcluded(state),
  ].join(),
});
