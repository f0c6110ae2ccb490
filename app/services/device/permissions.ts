// Requests Android's runtime permissions. iOS prompts by itself on first use.
import { DeviceUtil } from '@/platform/device';
import { permissions } from '@/platform/permissions';

/** Only then ask through `Permissions`. */
export const requireAndroidRuntimePermissions = () =>
  DeviceUtil.os === 'android' && DeviceUtil.osVersion >= 23;

export const Permissions = {
  checkPermission: (name: string) => permissions.check(name),

  /** Asks the user when needed; never rejects. */
  async grantPermissions(name: string): Promise<boolean> {
    try {
      return await permissions.request(name);
    } catch (error) {
      console.error(`Error requesting permission ${name}`, error);
      return false;
    }
  },
};
