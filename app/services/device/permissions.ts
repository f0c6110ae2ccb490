// Android's runtime permissions. Other phones ask by themselves when something is used.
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
