// Restricts the Android push API to Android: on iOS each call only logs a warning.
import type { GcmRegistrationBridge } from './types';

const warn = async () => {
  console.warn('Platform is not Android');
  return null;
};

const missing: GcmRegistrationBridge = {
  initializeFcm: async () => void (await warn()),
  getGcmToken: warn,
  getLaunchNotification: warn,
};

export const forAndroidOnly = (os: string, service: GcmRegistrationBridge): GcmRegistrationBridge =>
  os === 'android' ? service : missing;
