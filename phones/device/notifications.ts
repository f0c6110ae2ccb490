// Pushed messages: the permission, the tray and what is pressed there.
import { randomUUID } from 'node:crypto';
import type { Any, Subject } from '../types';

declare module '../types' {
  interface Controls {
    /** A message arrives with this payload. `isOpened` if its notification is then pressed. */
    push(payload: Record<string, unknown>, isOpened?: boolean): void;
  }
}

const token = 'a1b2c3d4';

export const notifications: Subject = ({ os, emitExpo, tell }) => {
  const tray: Any[] = [];
  let isGranted: boolean | undefined;

  const describePermission = () => ({
    status: isGranted === undefined ? 'undetermined' : isGranted ? 'granted' : 'denied',
    granted: isGranted === true,
    canAskAgain: isGranted === undefined,
    expires: 'never',
    ...(os === 'android'
      ? { android: { importance: isGranted ? 3 : 0 } }
      : { ios: { status: isGranted ? 2 : 0, allowsAlert: isGranted === true } }),
  });

  const createNotification = (payload: Record<string, unknown>) => ({
    date: Date.now(),
    request: {
      identifier: randomUUID(),
      // An iPhone takes the data from `body` alone: `NotificationRecords.swift`.
      content: {
        title: 'News',
        body: '',
        data: os === 'ios' ? (payload.body ?? null) : payload,
        sound: 'default',
      },
      trigger: { type: 'push', ...(os === 'ios' && { payload }) },
    },
  });

  return {
    controls: {
      push(payload, isOpened = false) {
        const notification = createNotification(payload);
        tray.push(notification);
        emitExpo('ExpoNotificationsEmitter', 'onDidReceiveNotification', notification);
        const actionIdentifier = 'expo.modules.notifications.actions.DEFAULT';
        const response = { notification, actionIdentifier, userText: null };
        if (isOpened) emitExpo('ExpoNotificationsEmitter', 'onDidReceiveNotificationResponse', response);
      },
    },
    expo: {
      ExpoNotificationsEmitter: {
        getLastNotificationResponse: () => null,
        clearLastNotificationResponse() {},
      },
      ExpoNotificationPermissionsModule: {
        getPermissionsAsync: async () => describePermission(),
        requestPermissionsAsync: async () => {
          tell('asks whether it may send notifications');
          isGranted = true;
          return describePermission();
        },
      },
      ExpoNotificationPresenter: {
        getPresentedNotificationsAsync: async () => tray,
        dismissNotificationAsync: async (id: string) => {
          tray.splice(
            tray.findIndex(({ request }) => request.identifier === id),
            1,
          );
        },
        dismissAllNotificationsAsync: async () => void tray.splice(0),
      },
      ExpoBadgeModule: { getBadgeCountAsync: async () => 0, setBadgeCountAsync: async () => true },
      ExpoPushTokenManager: {
        getDevicePushTokenAsync: async () => {
          emitExpo('ExpoPushTokenManager', 'onDevicePushToken', { devicePushToken: token });
          return token;
        },
        unregisterForNotificationsAsync: async () => {},
      },
      ...(os === 'android' && {
        ExpoNotificationChannelManager: {
          getNotificationChannelsAsync: async () => [],
          setNotificationChannelAsync: async (id: string, options: object) => ({ id, ...options }),
        },
      }),
    },
  };
};
