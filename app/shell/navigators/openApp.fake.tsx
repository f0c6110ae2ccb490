// Test setup: renders the app's screens with a church's content installed.
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { Feature } from '@/app/core/store/feature';
import { RegisteredContext, registeredBy } from '@/app/core/store/registered';
import { thunkServices } from '@/app/core/store/services';
import type { AppStore } from '@/app/core/store/state';
import { initSettings } from '@/app/lifecycle/church/initSettings';
import { initRoots } from '@/app/lifecycle/church/loadTabs';
import { setHasSeenDarkModeModal } from '@/app/profile/user';
import { features as appFeatures } from '@/app/shell/start/features';
import { createAppStore } from '@/app/shell/start/store';
import { startWithContent } from '@/app/storage/content/content.fake';
import type { Tenant } from '@/app/tenant/record';
import { setActiveTenant, setTenantLoadStatus } from '@/app/tenant/tenant';
import { fakeAnalytics } from '@/platform/analytics/index.fake';
import { fakeLinks } from '@/platform/links/index.fake';
import { church as meadow } from '@/server/churches/meadow/church';
import { idOf } from '@/server/content/addresses';
import { contentFile } from '@/server/content/contentFile';
import type { Church } from '@/server/content/source';
import { AppNavigationContainer } from './AppNavigationContainer';

export const listId = (name: string) => idOf('meadow', 'list', name);
export const itemId = (name: string) => idOf('meadow', 'item', name);

/** Replaces the church's content, as an update does. */
export const publish = (tabs: Church['tabs'], more: Partial<Church> = {}) =>
  startWithContent(contentFile({ ...meadow, campuses: [], home: [], ...more, tabs }, { now: new Date() }));

export const renderScreens = (store: AppStore, features: Feature[]) =>
  render(
    <Provider store={store}>
      <RegisteredContext value={registeredBy(features)}>
        <AppNavigationContainer />
      </RegisteredContext>
    </Provider>,
  );

/** What the test's own feature brings goes before the app's. The popup about dark mode only shows if asked for. */
export function openApp(own: Feature = {}, church: Partial<Tenant> = {}, announcesDarkMode = false) {
  fakeAnalytics.reset();
  fakeLinks.reset();
  const features = [...appFeatures, own];
  const store = createAppStore(features, thunkServices);
  store.dispatch(setActiveTenant({ tenantId: 'meadow', name: 'Meadow', ...church } as Tenant));
  store.dispatch(setTenantLoadStatus('loaded'));
  if (!announcesDarkMode) store.dispatch(setHasSeenDarkModeModal());
  renderScreens(store, features);
  const loadTabs = () =>
    act(async () => {
      await store.dispatch(initSettings());
      await store.dispatch(initRoots());
    });
  return { ...store, loadTabs };
}
