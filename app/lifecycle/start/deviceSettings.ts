// Applies the church's device settings: keep-awake and the status bar style.

import type { Thunk } from '@/app/core/store/state';
import { getSetting } from '@/app/design/church/settings';
import { getSettings } from '@/app/design/church/settingsSlice';
import { matchStatusBar } from '@/app/design/church/statusBar';
import { DeviceUtil } from '@/platform/device';
import { KeepAwakeAndroid } from '@/platform/keepAwake';
import { getItemFromStorage } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';

/** What the user has chosen goes before what the church has set. */
export const initKeepAwake = (): Thunk<Promise<void>> => async (_, getState) => {
  if (DeviceUtil.os !== 'android') return;
  const chosen = await getItemFromStorage(Storage.KEEP_AWAKE);
  const isOn = chosen
    ? chosen === 'true'
    : getSetting(getSettings(getState()), 'defaults.keep_awake_on', false);
  KeepAwakeAndroid.setKeepScreenOn(isOn);
};

export const initStatusBar = (): Thunk<void> => (_, getState) => {
  const settings = getSettings(getState());
  matchStatusBar(settings, getSetting<string>(settings, 'ui.titlebar.color'));
};
