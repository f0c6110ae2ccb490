// Web implementation of push: the simulator supplies the token, simulates the service and shows the
// permission prompt.

import { notificationPermission } from '@/platform/permissions/names';
import { phone } from '@/platform/simulated/phone';
import { forAndroidOnly } from './forAndroidOnly';
import type { IosPush, LaunchNotification, PushPermissions } from './types';

const hasService = () => !phone.state.refused.includes('push');

let isTaken = false;

function takeLaunchNotification(): LaunchNotification | null {
  if (isTaken) return null;
  isTaken = true;
  return phone.state.launchNotification ?? null;
}

export const GcmRegistration = forAndroidOnly(phone.state.os, {
  initializeFcm: async () => phone.ask('push', 'initializeFcm'),
  async getGcmToken() {
    phone.ask('push', 'getGcmToken');
    return phone.state.pushToken ? { push_token: phone.state.pushToken } : null;
  },
  getLaunchNotification: async () => takeLaunchNotification(),
});

function toPermissions(isGranted = false): PushPermissions {
  const isAllowed = isGranted && hasService();
  return { alert: isAllowed, sound: isAllowed, badge: isAllowed };
}

export const iosPush: IosPush = {
  getPermissions: async () => toPermissions(phone.state.permissions[notificationPermission]),
  requestPermissions: async () => toPermissions(await phone.requestPermission(notificationPermission)),
  async getInitialNotification() {
    const notification = takeLaunchNotification();
    if (!notification) return null;
    const { launchNotification, deep_link } = notification;
    return { message: { body: launchNotification }, data: { deep_link } };
  },
  onToken(listener) {
    let known: string | undefined;
    const tell = () => {
      const { pushToken } = phone.state;
      if (!pushToken || pushToken === known || !hasService()) return;
      known = pushToken;
      listener(pushToken);
    };
    tell();
    return phone.subscribe(tell);
  },
};
