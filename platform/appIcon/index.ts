import type { IconSwitchBridge } from './types';

export const IconSwitch: IconSwitchBridge = {
  async setAppIcon() {
    throw new Error('This build has one icon');
  },
};
