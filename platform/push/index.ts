// Native implementation of push registration, for Android and iOS.
import {
  AndroidImportance,
  addPushTokenListener,
  getDevicePushTokenAsync,
  getPermissionsAsync,
  type NotificationPermissionsStatus,
  requestPermissionsAsync,
  setNotificationChannelAsync,
} from 'expo-notifications';
import { Platform } from 'react-native';
import { forAndroidOnly } from './forAndroidOnly';
import { takeLaunchNotification } from './notifications';
import type { IosPush, PushPermissions } from './types';

export const GcmRegistration = forAndroidOnly(Platform.OS, {
  // Without a channel, Android neither shows a notification nor asks whether it may. app.json names the same one for
  // those that arrive while the app is closed.
  async initializeFcm() {
    await setNotificationChannelAsync('default', {
      name: 'Notifications',
      importance: AndroidImportance.DEFAULT,
    });
  },
  getGcmToken: async () => ({ push_token: (await getDevicePushTokenAsync()).data }),
  async getLaunchNotification() {
    const { message_uuid, deep_link } = takeLaunchNotification() ?? {};
    return message_uuid || deep_link ? { launchNotification: message_uuid, deep_link } : null;
  },
});

const readPermissions = ({ ios }: NotificationPermissionsStatus): PushPermissions => ({
  alert: Boolean(ios?.allowsAlert),
  sound: Boolean(ios?.allowsSound),
  badge: Boolean(ios?.allowsBadge),
});

export const iosPush: IosPush = {
  getPermissions: async () => readPermissions(await getPermissionsAsync()),
  requestPermissions: async () =>
    readPermissions(
      await requestPermissionsAsync({ ios: { allowAlert: true, allowSound: true, allowBadge: true } }),
    ),
  async getInitialNotification() {
    const notification = takeLaunchNotification();
    if (!notification) return null;
    const { message_uuid, deep_link } = notification;
    return { message: { body: message_uuid }, data: { deep_link } };
  },
  onToken(listener) {
    const subscription = addPushTokenListener(({ data }) => listener(data));
    // The listener hears of this one as well.
    getDevicePushTokenAsync().catch(error => console.warn('This iPhone gets no push token', error));
    return () => subscription.remove();
  },
};
