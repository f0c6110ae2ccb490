// Reads the church's settings and tabs again at each return to the foreground, if they couldn't be read.

import type { AppStore, Thunk } from '@/app/core/store/state';
import { getHaveSettingsFailed } from '@/app/design/church/settingsSlice';
import { isLookingForChurch } from '@/app/lifecycle/church/church';
import { initSettings } from '@/app/lifecycle/church/initSettings';
import { initRoots } from '@/app/lifecycle/church/loadTabs';
import { isChangingChurch } from '@/app/lifecycle/switching/churchChangeLock';
import { getRoutes } from '@/app/navigation/navigation';
import { getHaveRootsFailed } from '@/app/navigation/roots';
import { appState } from '@/platform/appState';

const rereadWhatFailed = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  if (isChangingChurch() || isLookingForChurch(getState())) return;
  // The settings come first: they decide whether there is a Home tab.
  const hadNoSettings = getHaveSettingsFailed(getState());
  if (hadNoSettings) await dispatch(initSettings());
  const hasNewSettings = hadNoSettings && !getHaveSettingsFailed(getState());
  const hasNoTabs = getRoutes(getState()).length === 0 && getHaveRootsFailed(getState());
  if (hasNewSettings || hasNoTabs) await dispatch(initRoots());
};

export function retryRoots({ dispatch }: AppStore): void {
  appState.subscribe(state => {
    if (state === 'active') void dispatch(rereadWhatFailed());
  });
}
