// Loads the tabs, and what the features need with them, while the church's content is still being read.
import { type ReactNode, useEffect, useState } from 'react';
import { lazyModal } from '@/app/core/lazy/lazyModal';
import { useAppSelector } from '@/app/core/store/hooks';
import { useRegistered } from '@/app/core/store/registered';
import type { RootState } from '@/app/core/store/state';
import { LoadFailure } from '@/app/shell/navigators/lazyFallbacks';
import { TenantLoadStatus } from '@/app/tenant/names';
import { getActiveTenant, getTenantLoadStatus } from '@/app/tenant/tenant';
import { combineLoaders, useLoader } from '@/lib/loader';
import { launchScreen } from '@/platform/launchScreen';

export const LazyTabs = lazyModal(async () => (await import('./TabsScreen')).TabsScreen);

function useTabsLoader() {
  const { getPreloads } = useRegistered();
  const [loader] = useState(() => combineLoaders([LazyTabs, ...getPreloads('withTabs')]));
  return loader;
}

const getExpectsTabs = (state: RootState) =>
  Boolean(getActiveTenant(state)) || getTenantLoadStatus(state) === TenantLoadStatus.LOADING;

/** Starts the load as soon as a church is restored or being connected. */
export function usePreloadTabs(): void {
  const loader = useTabsLoader();
  const expectsTabs = useAppSelector(getExpectsTabs);
  useEffect(() => {
    if (expectsTabs) void loader.preload();
  }, [expectsTabs, loader]);
}

/** Holds back a tree that starts at the tabs: once it reports ready, deep links expect to find them mounted. */
export function WhenTabsLoaded({ children }: { children: ReactNode }) {
  const { value: isLoaded, hasFailed, retry } = useLoader(useTabsLoader());
  useEffect(() => {
    if (hasFailed) launchScreen.hide();
  }, [hasFailed]);
  if (isLoaded) return children;
  return hasFailed ? <LoadFailure onOk={retry} /> : null;
}
