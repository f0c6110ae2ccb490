// Pushed messages: the permission, the tray, the badge, and what is pressed there.
import { randomUUID } from 'node:crypto';
import type { Any, Subject } from '@/phones/types';
import { watchActivity } from './activity';
import { readLaunch } from './launch';
import { createPermission } from './permissions';
import { openStored } from './stored';

declare module '@/phones/types' {
  interface Controls {
    /** A push arrives, with this payload beside its text. */
    push(payload: Record<string, Any>): void;
    /** Presses the newest notification in the tray, which returns to the app. */
    pressNotification(): void;
    readBadge(): number;
  }
}

const token = 'a1b2c3d4';

const defaultAction = 'expo.modules.notifications.actions.DEFAULT';

export const notifications: Subject = phone => {
  const { os, emitExpo, fail, controls } = phone;
  const permission = createPermission(phone, 'POST_NOTIFICATIONS');
  const tray = openStored<Any[]>(phone, 'tray', []);
  const badge = openStored(phone, 'badge', 0);
  const channels: Any[] = [];
  const asked = new Map<string, Any>();
  let isActive = true;
  watchActivity(phone, isNow => {
    isActive = isNow;
  });

  /** An iPhone takes the data from `body` alone, and has the rest in the trigger: `NotificationRecords.swift`. */
  const createNotification = (payload: Record<string, Any>) => ({
    date: Date.now(),
    request: {
      identifier: randomUUID(),
      content: {
        title: 'News',
        body: 'A message',
        data: os === 'ios' ? (payload.body ?? null) : payload,
        sound: 'default',
      },
      trigger:
        os === 'ios'
          ? { type: 'push', class: 'UNPushNotificationTrigger', repeats: false, payload }
          : { type: 'push', remoteMessage: { data: payload } },
    },
  });
  const press = (notification: Any) => ({ notification, actionIdentifier: defaultAction });

  const { push: launching } = readLaunch(phone);
  let lastResponse = launching ? press(createNotification(launching)) : null;

  const describePermission = (answer: object) => {
    const isGranted = permission.isGranted();
    return {
      ...answer,
      ...(os === 'android'
        ? { android: { importance: isGranted ? 3 : 0 } }
        : {
            ios: {
              status: isGranted ? 2 : 0,
              allowsAlert: isGranted,
              allowsBadge: isGranted,
              allowsSound: isGranted,
            },
          }),
    };
  };
  const clearTray = () => {
    tray.value = [];
    tray.save();
  };

  return {
    controls: {
      push(payload) {
        const notification = createNotification(payload);
        // The system asks the app whether to show it, unless that is away.
        if (isActive) {
          const id = notification.request.identifier;
          asked.set(id, notification);
          emitExpo('ExpoNotificationsHandlerModule', 'onHandleNotification', { id, notification });
          return emitExpo('ExpoNotificationsEmitter', 'onDidReceiveNotification', notification);
        }
        if (!permission.isGranted()) return;
        tray.value.push(notification);
        tray.save();
      },
      pressNotification() {
        const notification = tray.value.pop();
        if (!notification) return fail(new Error('The tray has no notification'));
        tray.save();
        lastResponse = press(notification);
        emitExpo('ExpoNotificationsEmitter', 'onDidReceiveNotificationResponse', lastResponse);
        controls.returnToApp();
      },
      readBadge: () => badge.value,
    },
    expo: {
      ExpoNotificationsEmitter: {
        getLastNotificationResponse: () => lastResponse,
        clearLastNotificationResponse() {
          lastResponse = null;
        },
      },
      ExpoNotificationsHandlerModule: {
        async handleNotificationAsync(id: string, { shouldShowList }: Any) {
          if (shouldShowList) tray.value.push(asked.get(id));
          asked.delete(id);
          tray.save();
        },
      },
      ExpoNotificationPermissionsModule: {
        getPermissionsAsync: async () => describePermission(permission.get()),
        requestPermissionsAsync: async () => describePermission(permission.ask()),
      },
      ExpoNotificationPresenter: {
        getPresentedNotificationsAsync: async () => tray.value,
        async dismissNotificationAsync(id: string) {
          tray.value = tray.value.filter(({ request }) => request.identifier !== id);
          tray.save();
        },
        dismissAllNotificationsAsync: async () => clearTray(),
      },
      ExpoBadgeModule: {
        getBadgeCountAsync: async () => badge.value,
        async setBadgeCountAsync(count: number) {
          if (os === 'ios' && !permission.isGranted()) return false;
          badge.value = count;
          badge.save();
          // `BadgeHelper.kt`
          if (os === 'android' && count === 0) clearTray();
          return true;
        },
      },
      ExpoPushTokenManager: {
        async getDevicePushTokenAsync() {
          emitExpo('ExpoPushTokenManager', 'onDevicePushToken', { devicePushToken: token });
          return token;
        },
        unregisterForNotificationsAsync: async () => {},
      },
      ...(os === 'android' && {
        ExpoNotificationChannelManager: {
          getNotificationChannelsAsync: async () => channels,
          async setNotificationChannelAsync(id: string, options: object) {
            channels.push({ id, ...options });
            return channels.at(-1);
          },
        },
      }),
    },
  };
};
