// Opens a single message: one that has just arrived, or one whose notification was tapped.

import { useEffect } from 'react';
import { featureFlags } from '@/app/core/config/flags';
import { getIsMultiTenant } from '@/app/core/store/global';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import type { AppDispatch, Thunk } from '@/app/core/store/state';
import { showModalRoute } from '@/app/navigation/navigation';
import { navigationService } from '@/app/navigation/navigationService';
import { navigationAnalytics } from '@/app/services/analytics/navigationAnalytics';
import { MessageDao } from '@/app/storage/userData/MessageDao';
import { Badge } from '@/platform/badge';
import { GcmRegistration } from '@/platform/push';
import type { IosPush } from '@/platform/push/types';
import { useIsCovered } from '@/platform/ui/overlay';
import { MessageService } from './messageService';
import {
  getMessageStack,
  getNextMessageOffer,
  loadMessagesFromUserData,
  type MessageOffer,
  messageOffered,
  offerMessage,
  setBadgeCount,
  setOpenMessage,
} from './messages';
import { requestMessages } from './requestMessages';

export const clearBadgeCount = (): Thunk<Promise<void>> => async dispatch => {
  void Badge.clearBadge();
  dispatch(setBadgeCount(0));
};

export function openMessage(dispatch: AppDispatch, uuid: string): void {
  dispatch(setOpenMessage(uuid));
  dispatch(showModalRoute('MessageModal'));
  if (!featureFlags.LOAD_NOTIFICATIONS_CONSISTENTLY()) return;
  void new MessageDao().markMessageAsRead(uuid);
  dispatch(loadMessagesFromUserData());
}

/** With `shouldAsk` the user is offered to read it, once it is there and nothing would cover it. */
export const fetchSingleMessage =
  (uuid: string, shouldAsk = false): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const known = getMessageStack(getState())[uuid];
    if (known && 'isFetching' in known && known.isFetching) return;
    const message = await new MessageService().fetch(dispatch, uuid, getIsMultiTenant(getState()));
    if (!message || !shouldAsk) return;
    dispatch(offerMessage({ uuid, text: [message.title, message.subtitle].filter(Boolean).join(' ') }));
  };

const askToOpen =
  (offer: MessageOffer): Thunk<void> =>
  (dispatch, _getState, { alert }) => {
    dispatch(messageOffered(offer));
    alert('New Message', offer.text, [
      { text: 'Ignore' },
      { text: 'View Message', onPress: () => openMessage(dispatch, offer.uuid) },
    ]);
  };

/** For the tabs: a message opens over them, but below the cropper, for example. */
export function useMessageOffers(): void {
  const dispatch = useAppDispatch();
  const offer = useAppSelector(getNextMessageOffer);
  const isCovered = useIsCovered();
  useEffect(() => {
    if (offer && !isCovered) dispatch(askToOpen(offer));
  }, [dispatch, offer, isCovered]);
}

/** A notification may lead to content instead of its message. Where the app was, the event tells. */
export function openNotificationLink(
  dispatch: AppDispatch,
  { link, uuid, state }: { link: string; uuid?: string; state: 'Background' | 'Closed' },
): void {
  navigationService.navigateViaDeepLink(link);
  void dispatch(clearBadgeCount());
  if (!uuid) return;
  void new MessageDao().markMessageAsRead(uuid);
  navigationAnalytics.sendDeepLinkEvent(uuid, 'Drawer', state);
}

async function readAndroidLaunch() {
  const { launchNotification, deep_link } = (await GcmRegistration.getLaunchNotification()) ?? {};
  return { uuid: launchNotification, link: deep_link };
}

async function readIosLaunch(iosPush: IosPush) {
  const { message, data } = (await iosPush.getInitialNotification()) ?? {};
  return { uuid: typeof message === 'object' ? message.body : undefined, link: data?.deep_link };
}

/** Leads to what the notification is about that started the app, if one did. */
export const openMessageIfNeeded =
  (): Thunk<Promise<void>> =>
  async (dispatch, _getState, { iosPush, platform }) => {
    const isAndroid = platform.os === 'android';
    const { uuid, link } = await (isAndroid ? readAndroidLaunch() : readIosLaunch(iosPush));
    if (link) openNotificationLink(dispatch, { link, uuid, state: 'Closed' });
    else if (uuid) {
      openMessage(dispatch, uuid);
      if (isAndroid) void dispatch(requestMessages());
    }
  };
