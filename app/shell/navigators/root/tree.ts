// The navigation tree's key, which decides when it is remounted, and its initial state.
import type { InitialState } from '@react-navigation/native';
import type { RootState } from '@/app/core/store/state';
import { getTenantRequiresOnboarding } from '@/app/lifecycle/onboarding/onboardingDue';
import {
  getActiveTabRoute,
  getNavigationEdition,
  getPendingTabRoutes,
  getShownTabRoute,
} from '@/app/navigation/navigation';
import { makeParams } from '@/app/navigation/openContent';
import type { NavigationRoute } from '@/app/navigation/tabs';
import { getConsolidatedRequiresOnboarding, getTenantIsFetchingOrTimedOut } from '@/app/tenant/tenant';

/** Another key is another tree: the old one never renders what has changed. */
export const getTreeKey = (state: RootState): string =>
  getConsolidatedRequiresOnboarding(state)
    ? 'finder'
    : [
        getTenantRequiresOnboarding(state),
        getTenantIsFetchingOrTimedOut(state),
        getNavigationEdition(state),
      ].join();

export function getInitialRootRoute(state: RootState): 'Onboarding' | 'TenantOnboarding' | 'Tabs' {
  if (getConsolidatedRequiresOnboarding(state)) return 'Onboarding';
  return getTenantRequiresOnboarding(state) || getTenantIsFetchingOrTimedOut(state)
    ? 'TenantOnboarding'
    : 'Tabs';
}

const inside = (name: string, state?: InitialState) => ({ routes: [{ name, state }] });

/** The selected tab with the screens that were open in it. Other tabs start at their own screen. */
function treeState(tab: string, pendingTabRoutes: NavigationRoute[] | null): InitialState {
  const opened = (pendingTabRoutes ?? []).map(({ container }) => ({
    name: tab,
    params: makeParams(container),
  }));
  const stack: InitialState = { routes: [{ name: tab }, ...opened] };
  return inside('App', inside('Tabs', inside(tab, stack)));
}

/** Nothing for a tree that starts elsewhere: what was open in the tabs waits for the next one. */
export function getInitialTree(state: RootState): InitialState | undefined {
  if (getInitialRootRoute(state) !== 'Tabs') return undefined;
  const tab = getShownTabRoute(state);
  return treeState(tab, tab === getActiveTabRoute(state) ? getPendingTabRoutes(state) : null);
}
