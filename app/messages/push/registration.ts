// Registers the device for push notifications with the church's server, and requests the notification
// permission.

import type { Thunk } from '@/app/core/store/state';
import {
  doesAndroidAsk,
  getPushNotificationStatus,
  PushNotificationStatus,
  saveIfChanged,
  setPushNotificationsPermissions,
} from '@/app/messages/categories/pushCategories';
import { Permissions } from '@/app/services/device/permissions';
import { DeviceService } from '@/app/services/mobile/devices';
import { ChainedError } from '@/lib/errors/chainedError';
import { sendManualRaygun } from '@/platform/crash/sendManualRaygun';
import { keyValue } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import { notificationPermission } from '@/platform/permissions/names';
import { GcmRegistration } from '@/platform/push';
import type { PushPermissions } from '@/platform/push/types';

const statusOf = (isGranted: boolean) => (isGranted ? PushNotificationStatus.ON : PushNotificationStatus.OFF);

/** Nobody waits for the server. */
export const registerDevice =
  (token: string): Thunk<void> =>
  (_dispatch, _getState, { platform }) => {
    void new DeviceService().register({ push_token: token, device_type: platform.os });
  };

let stopHearingTokens = () => {};

/** An iPhone gets its token in its own time, and each church has to know it. */
const hearIosTokens =
  (): Thunk<void> =>
  (dispatch, _getState, { iosPush }) => {
    stopHearingTokens();
    stopHearingTokens = iosPush.onToken(token => dispatch(registerDevice(token)));
  };

/** The server forgets the phone, and with it the campus and the categories that it was told of. */
export async function deregisterDevice(): Promise<void> {
  await new DeviceService().deregister();
  stopHearingTokens();
  await Promise.all([
    keyValue.removeItem(Storage.HAS_REGISTERED_CAMPUS),
    keyValue.removeItem(Storage.PUSH_CATEGORIES_EXCLUDED),
  ]);
}

const statusOnIos = ({ alert, sound, badge }: PushPermissions) => statusOf(alert && sound && badge);

/** Asks the owner of an iPhone when needed. */
export const checkIOSPermissions =
  (): Thunk<Promise<void>> =>
  async (dispatch, _getState, { iosPush }) => {
    try {
      dispatch(setPushNotificationsPermissions(statusOnIos(await iosPush.requestPermissions())));
    } catch (error) {
      sendManualRaygun(new ChainedError(error, 'Failed to request PN permissions'));
    }
  };

/** Gives whether the phone has a push service. */
async function startAndroidService(): Promise<boolean> {
  try {
    await GcmRegistration.initializeFcm(null, null);
    return true;
  } catch (error) {
    console.warn('This phone has no push service', error);
    return false;
  }
}

/** Gives whether the phone has a push service. */
const registerAndroid = (): Thunk<Promise<boolean>> => async dispatch => {
  if (!(await startAndroidService())) return false;
  try {
    const registration = await GcmRegistration.getGcmToken();
    if (registration?.push_token) dispatch(registerDevice(registration.push_token));
  } catch (error) {
    console.warn('The push service gives no token', error);
  }
  return true;
};

const checkAndroidPermission =
  (hasService: boolean): Thunk<Promise<void>> =>
  async dispatch => {
    const isGranted = await Permissions.grantPermissions(notificationPermission);
    dispatch(setPushNotificationsPermissions(statusOf(hasService && isGranted)));
  };

/** Reads what the owner may have changed in the phone's settings, and never asks. */
export const rereadPermission =
  (): Thunk<Promise<void>> =>
  async (dispatch, getState, { platform, iosPush }) => {
    // The system may be asking right now.
    if (getPushNotificationStatus(getState()) === PushNotificationStatus.INIT) return;
    try {
      if (platform.os === 'ios') {
        dispatch(setPushNotificationsPermissions(statusOnIos(await iosPush.getPermissions())));
      } else if (doesAndroidAsk(platform)) {
        const isGranted =
          (await Permissions.checkPermission(notificationPermission)) && (await startAndroidService());
        dispatch(setPushNotificationsPermissions(statusOf(isGranted)));
      }
    } catch (error) {
      console.warn("The notification permission can't be read", error);
    }
  };

/** Runs for each church that is loaded. Never rejects, and doesn't wait for what the phone's owner is asked. */
export const initPushRegistration =
  (): Thunk<Promise<void>> =>
  async (dispatch, _getState, { platform }) => {
    if (platform.os === 'ios') {
      dispatch(hearIosTokens());
      void dispatch(checkIOSPermissions());
    } else {
      const hasService = await dispatch(registerAndroid());
      if (doesAndroidAsk(platform)) void dispatch(checkAndroidPermission(hasService));
    }
    void dispatch(saveIfChanged());
  };
