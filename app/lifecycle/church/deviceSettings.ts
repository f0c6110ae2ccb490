// Applies the church's device settings: keep-awake and the status bar style.

import type { Thunk } from '@/app/core/store/state';
import { getSettings } from '@/app/design/church/settingsSlice';
import { matchStatusBar } from '@/app/design/church/statusBar';
import { DeviceUtil } from '@/platform/device';
import { KeepAwakeAndroid } from '@/platform/keepAwake';
import { getItemFromStorage } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';

/** The user's choice overrides the church's setting, which counts whether its row is enabled or not. */
export const initKeepAwake = (): Thunk<Promise<void>> => async (_, getState) => {
  if (DeviceUtil.os !== 'android') return;
  const chosen = await getItemFromStorage(Storage.KEEP_AWAKE);
  const isOn = chosen ? chosen === 'true' : getSettings(getState()).get('defaults.keep_awake_on');
  KeepAwakeAndroid.setKeepScreenOn(isOn === true);
};

export const initStatusBar = (): Thunk<void> => (_, getState) => {
  const settings = getSettings(getState());
  matchStatusBar(settings, settings.get('ui.titlebar.color') as string | undefined);
};
