// Persists the keep-awake choice whenever it changes, so that the next start can restore it.
import { setItemInStorage } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import type { KeepAwakeBridge } from './types';

interface Screen {
  keepOn(on: boolean): Promise<void>;
  isKeptOn(): boolean;
}

export const rememberingSwitch = (screen: Screen): KeepAwakeBridge => ({
  setKeepScreenOn(on) {
    screen.keepOn(on).catch(error => console.warn("Whether the screen stays on couldn't be changed", error));
    setItemInStorage(Storage.KEEP_AWAKE, String(on));
  },
  getKeepScreenOn: async () => (screen.isKeptOn() ? 'true' : 'false'),
});
