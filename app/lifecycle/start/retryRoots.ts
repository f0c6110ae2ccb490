// Retries loading the tabs each time the app returns to the foreground without them.

import type { AppStore } from '@/app/core/store/state';
import { getRoutes } from '@/app/navigation/navigation';
import { getHaveRootsFailed } from '@/app/navigation/roots';
import { appState } from '@/platform/appState';
import { initRoots } from './loadTabs';

export function retryRoots({ dispatch, getState }: AppStore): void {
  appState.subscribe(state => {
    const hasNone = getRoutes(getState()).length === 0 && getHaveRootsFailed(getState());
    if (state === 'active' && hasNone) dispatch(initRoots());
  });
}
