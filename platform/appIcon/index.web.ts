// Web implementation of the app icon switch: the simulator shows the selected icon.
import { phone } from '@/platform/simulated/phone';
import type { IconSwitchBridge } from './types';

export const IconSwitch: IconSwitchBridge = {
  async setAppIcon(iconId) {
    phone.ask('appIcon', 'setAppIcon', iconId);
    phone.leave({ icon: iconId });
  },
};
