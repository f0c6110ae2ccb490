// Navigation listener: stores the current route, tracks screen views, and opens routes that are external
// links.

import type { NavigationState } from '@react-navigation/native';
import { Analytics } from '@/app/core/analytics/analytics';
import { featureFlags } from '@/app/core/config/flags';
import type { AppDispatch, Thunk } from '@/app/core/store/state';
import { navigateToGivingLink } from '@/app/giving/givingLink';
import { DYNAMIC_TAB_ROUTE } from '@/app/navigation/names';
import {
  changeRoute,
  changeTabDeepRouteAndMessageId,
  changeTabDeepRouteMessageId,
  changeTabRoute,
  getActiveTabRoute,
  getNavigationRoutes,
} from '@/app/navigation/navigation';
import { getRoutePath, type StateRoute } from '@/app/navigation/routePath';
import type { ContentTarget, NavigationRoute } from '@/app/navigation/tabs';
import { navigationAnalytics } from '@/app/services/analytics/navigationAnalytics';
import { navigateToExternalLink } from '@/app/shell/navigators/links/externalLink';
import {
  getExternalLinkFromRoute,
  getGivingLinkFromRoute,
} from '@/app/shell/navigators/links/linkBehindRoute';
import { applyDatabase, setIsPullingToRefreshAndError } from '@/app/tenant/contentDb';
import { latestOnly } from '@/lib/async/latestOnly';
import { ChainedError } from '@/lib/errors/chainedError';
import { sendManualRaygun } from '@/platform/crash/sendManualRaygun';
import { runtime } from '@/platform/runtime';
import { logNavigationState } from './logNavigationState';

interface Leaf {
  key: string;
  name: string;
  params?: { container?: ContentTarget; analyticsName?: string };
}

export type Follow = (state: NavigationState) => Thunk<Promise<void>>;

/** Remembers the last screen and tab, also from one tree of screens to the next. */
export function createRouteFollower(): Follow {
  let lastLeaf: Leaf | undefined;
  let lastTab = '';
  const beginStep = latestOnly();

  return state => async (dispatch, getState) => {
    logNavigationState(state);
    const { path, route } = getRoutePath(state);
    const leaf = route as Leaf;
    if (leaf.key === lastLeaf?.key && leaf.name === lastLeaf.name) return;
    lastLeaf = leaf;
    const isLatest = beginStep();

    await runtime.afterInteractions();
    if (!isLatest()) return;
    dispatch(changeRoute(leaf.name));
    dispatch(setIsPullingToRefreshAndError(false, null));

    const openElsewhere = await findWayOut(leaf);
    if (!isLatest()) return;
    if (openElsewhere) openElsewhere(dispatch);
    else {
      const tab = tabOf(path);
      if (tab && tab.routeName !== getActiveTabRoute(getState())) dispatch(changeTabRoute(tab.routeName));
      if (tab && tab.routeName !== lastTab) {
        reportTab(tab, lastTab);
        lastTab = tab.routeName;
      }
      if (getNavigationRoutes(getState()).some(({ key }) => key === leaf.name)) {
        tellContent(dispatch, leaf.params?.container);
      }
    }
    navigationAnalytics.sendGenericNavigationEvent(leaf);
  };
}

/** How the screen is left at once, if it only leads to a page elsewhere. */
async function findWayOut(leaf: Leaf): Promise<((dispatch: AppDispatch) => void) | undefined> {
  const container = leaf.params?.container;
  if (!container) return undefined;
  const { type, giving_link } = container;
  if (type === 'give' && giving_link) {
    const link = { giving_link, redirect_tab: true, source: 'Container', containerId: container.uuid };
    return dispatch => dispatch(navigateToGivingLink(link));
  }
  const { uuid } = container;
  if (!uuid) return undefined;
  const content = { ...container, uuid };
  try {
    const giving =
      featureFlags.NAVIGATE_TO_GIVING_LINK_FROM_WEBVIEW() &&
      (await getGivingLinkFromRoute({ params: { container: content } }));
    if (giving) {
      const { link, uuid: itemId } = giving;
      const payload = { giving_link: link, redirect_tab: true, source: 'ItemWebView', itemId };
      return dispatch => dispatch(navigateToGivingLink(payload));
    }
    const external = await getExternalLinkFromRoute(content);
    return external ? dispatch => dispatch(navigateToExternalLink(external)) : undefined;
  } catch (error) {
    sendManualRaygun(new ChainedError(error, "Whether a screen leads elsewhere can't be read"));
    return undefined;
  }
}

/** The navigator of the tabs gives each of them its record. */
function tabOf(path: StateRoute[]): NavigationRoute | undefined {
  const tab = path[path.findIndex(({ name }) => name === 'Tabs') + 1];
  return (tab?.params as { route?: NavigationRoute } | undefined)?.route;
}

function reportTab({ routeName, container }: NavigationRoute, lastTab: string) {
  if (routeName === DYNAMIC_TAB_ROUTE) Analytics.saveEvent({ event: 'DynamicHomeScreenOpened' });
  else if (lastTab === DYNAMIC_TAB_ROUTE) Analytics.saveEvent({ event: 'DynamicHomeScreenClosed' });
  navigationAnalytics.sendTabNavigatorEvent(container);
}

function tellContent(dispatch: AppDispatch, container: ContentTarget | undefined) {
  // Web pages and PDFs are no content, so the item that opened them stays the place to return to.
  if (container?.uuid && container.type !== 'web_view') {
    const { type, uuid } = container;
    dispatch(
      type === 'message' ? changeTabDeepRouteMessageId(uuid) : changeTabDeepRouteAndMessageId(uuid, null),
    );
  }
  // New content waits for such a moment, so that it never changes what the user is reading.
  dispatch(applyDatabase());
}
