// The user database: messages, polls, notes and fill-in blanks. Created on the device.

import { SqlExecutor } from '@/app/storage/sqlite/SqlExecutor';
import { DeviceUtil } from '@/platform/device';

/** Phones hold files by these names. */
export const userDataName = () => (DeviceUtil.os === 'ios' ? '_rirur_.sql' : '_rirur_');

export class UserDataDatabase extends SqlExecutor {
  constructor() {
    super(userDataName());
  }
}
