// Connects the profile's message list to the store, and loads the inbox when the screen mounts.
import { bindActionCreators } from '@reduxjs/toolkit';
import { useLayoutEffect, useMemo } from 'react';
import { getNetworkStatus } from '@/app/core/store/global';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import type { Thunk } from '@/app/core/store/state';
import { getSettings } from '@/app/design/church/settingsSlice';
import {
  closePushCategoryModal,
  fetchPushCategories,
  openPushCategoryModal,
} from '@/app/messages/categories/pushCategories';
import type { MessageListProps } from '@/app/messages/inbox/MessageList';
import {
  areMessagesReady,
  closeMessageActionMenu,
  getHasHistoryFailed,
  getHasMessagesLoadFailed,
  getMessages,
  loadMessagesFromUserData,
  markAllMessagesAsRead,
  openAndViewMessage,
  openMessageActionMenu,
  softDeleteAllMessages,
} from '@/app/messages/inbox/messages';
import { clearBadgeCount } from '@/app/messages/inbox/openMessage';
import { requestMessages } from '@/app/messages/inbox/requestMessages';
import { closeConfirmDeleteAllModal } from '@/app/profile/modal';
import { useStableCallback } from '@/lib/hooks/useStableCallback';

const loadInbox = (): Thunk<void> => (dispatch, getState) => {
  dispatch(loadMessagesFromUserData());
  void dispatch(requestMessages());
  if (getNetworkStatus(getState())) dispatch(fetchPushCategories());
};

const listActions = {
  open: openAndViewMessage,
  onTryAgain: loadInbox,
  openPushCategoryModal,
  openMessageActionMenu,
  markAllMessagesAsRead,
  softDeleteAllMessages,
};

/**
 * Returns the props of `MessageList`. Call it in the screen, not in a tab's body. The badge is cleared on mount and on
 * unmount, if the inbox's tab is selected at that moment.
 */
export function useInbox(isSelected: boolean): MessageListProps {
  const dispatch = useAppDispatch();
  const clearBadgeIfSelected = useStableCallback(() => {
    if (isSelected) void dispatch(clearBadgeCount());
  });

  // Before the first paint, which would otherwise show the empty state.
  useLayoutEffect(() => {
    clearBadgeIfSelected();
    dispatch(loadInbox());
    return () => {
      clearBadgeIfSelected();
      dispatch(closeMessageActionMenu());
      dispatch(closeConfirmDeleteAllModal());
      dispatch(closePushCategoryModal());
    };
  }, [dispatch, clearBadgeIfSelected]);

  const actions = useMemo(() => bindActionCreators(listActions, dispatch), [dispatch]);
  return {
    ...actions,
    messages: useAppSelector(getMessages),
    fetching: !useAppSelector(areMessagesReady),
    hasFailed: useAppSelector(state => getHasMessagesLoadFailed(state) || getHasHistoryFailed(state)),
    settings: useAppSelector(getSettings),
  };
}
