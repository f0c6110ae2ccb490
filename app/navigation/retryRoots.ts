// Without tabs the app is of no use, so each return to it is another chance for them.

import type { AppStore } from '@/app/shell/state';
import { appState } from '@/platform/appState';
import { initRoots } from './loadTabs';
import { getRoutes } from './navigation';
import { getHaveRootsFailed } from './roots';

export function retryRoots({ dispatch, getState }: AppStore): void {
  appState.subscribe(state => {
    const hasNone = getRoutes(getState()).length === 0 && getHaveRootsFailed(getState());
    if (state === 'active' && hasNone) dispatch(initRoots());
  });
}
