// The database of what belongs to the user: messages, polls, notes, filled-in blanks. It is made on the phone.
import { DeviceUtil } from '../../../platform/device';
import { SqlExecutor } from '../sqlite/SqlExecutor';

/** Phones hold files by these names. */
export const userDataName = () => (DeviceUtil.os === 'ios' ? '_rirur_.sql' : '_rirur_');

export class UserDataDatabase extends SqlExecutor {
  constructor() {
    super(userDataName());
  }
}
