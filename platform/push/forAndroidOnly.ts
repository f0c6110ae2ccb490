// An iPhone has a push service of its own: there each call only says so.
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
