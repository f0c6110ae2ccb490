import churchIcons from './churchIcons.json';
import type { IconSwitchBridge } from './types';

interface IconModule {
  /** Null for the app's own icon. */
  getAppIconName(): Promise<string | null>;
  setAlternateAppIcon(name: string | null): Promise<unknown>;
}

const names = new Map(Object.entries(churchIcons).map(([id, { name }]) => [id, name]));

export const createIconSwitch = (module: IconModule): IconSwitchBridge => ({
  async setAppIcon(iconId) {
    const name = names.get(iconId ?? '') ?? null;
    // iOS shows an alert for each change, even to the same icon.
    if (name !== (await module.getAppIconName())) await module.setAlternateAppIcon(name);
  },
});
