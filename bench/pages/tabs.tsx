// Browser side of the tabs benchmark: the app's whole navigation tree, with a church loaded.
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { RegisteredContext, registeredBy } from '@/app/core/store/registered';
import { thunkServices } from '@/app/core/store/services';
import { initSettings } from '@/app/lifecycle/church/initSettings';
import { initRoots } from '@/app/lifecycle/church/loadTabs';
import { getNavigationEdition } from '@/app/navigation/navigation';
import { navigationService } from '@/app/navigation/navigationService';
import { setHasSeenDarkModeModal } from '@/app/profile/user';
import { AppNavigationContainer } from '@/app/shell/navigators/AppNavigationContainer';
import { getTreeKey } from '@/app/shell/navigators/root/tree';
import { features } from '@/app/shell/start/features';
import { createAppStore } from '@/app/shell/start/store';
import { setActiveTenant, setTenantLoadStatus } from '@/app/tenant/tenant';
import { installContent, newScreen } from '@/bench/support/inPage';

/**
 * Mounts the app's navigation tree for one church and measures how long its tabs take to be
 * replaced. `install` brings content, church and settings into place, mounts the tree and lets
 * `renew` load the first tabs; later calls of `renew` load them again in the same tree. The store
 * is exported so that other benchmarks can change and read the state behind that tree.
 */
export const store = createAppStore(features, thunkServices);

export async function install(church: string, contentUrl = `/content/${church}/1`): Promise<void> {
  await installContent(contentUrl);
  store.dispatch(setActiveTenant({ tenantId: church, name: church } as never));
  // Awaited before the tree is mounted, so that its first render already finds the settings.
  await store.dispatch(initSettings());
  store.dispatch(setTenantLoadStatus('loaded'));
  // Its popup would cover the first tab.
  store.dispatch(setHasSeenDarkModeModal());

  createRoot(newScreen()).render(
    <Provider store={store}>
      <RegisteredContext value={registeredBy(features)}>
        <AppNavigationContainer />
      </RegisteredContext>
    </Provider>,
  );
  // Comes after the render, because `renew` waits for a mounted tree to become ready.
  await renew();
}

/** From the moment when the store has the new tabs until their screens are mounted. */
export async function renew(): Promise<number> {
  let begun = 0;
  const former = getNavigationEdition(store.getState());
  const stopListening = store.subscribe(() => {
    // Only the first change of the edition starts the clock, so loading the tabs before it does
    // not count. The 0 stands for a clock that has not started.
    if (!begun && getNavigationEdition(store.getState()) !== former) begun = performance.now();
  });
  await store.dispatch(initRoots());
  // The key is passed as a function, so it can be read from the current state while waiting.
  await navigationService.whenTreeReady(() => getTreeKey(store.getState()));
  stopListening();
  return performance.now() - begun;
}
