import type { IconSwitchBridge } from './types';

export const fakeAppIcon = {
  icon: null as string | null,
  /** Makes each change fail. */
  failure: undefined as Error | undefined,
  reset() {
    fakeAppIcon.icon = null;
    fakeAppIcon.failure = undefined;
  },
};

export const IconSwitch: IconSwitchBridge = {
  async setAppIcon(iconId) {
    if (fakeAppIcon.failure) throw fakeAppIcon.failure;
    fakeAppIcon.icon = iconId;
  },
};
