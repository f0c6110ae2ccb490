// In a browser: the page shows which icon the app would have.
import { phone } from '@/platform/simulated/phone';
import type { IconSwitchBridge } from './types';

export const IconSwitch: IconSwitchBridge = {
  async setAppIcon(iconId) {
    phone.ask('appIcon', 'setAppIcon', iconId);
    phone.leave({ icon: iconId });
  },
};
