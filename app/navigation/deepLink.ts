// Deep-link actions: navigate to content by its ids, from anywhere in the app.
import { CommonActions, type NavigationAction } from '@react-navigation/native';
import type { Thunk } from '@/app/core/store/state';
import { getSelectedCampusUuid } from '@/app/tenant/campus';
import { latestOnly } from '@/lib/async/latestOnly';
import { allowDeepLinkingNavigation } from './allowDeepLinkingNavigation';
import { askToDiscard, isAnyFormChanged } from './changedForms';
import { findLinked } from './findLinked';
import type { ContentLink } from './linkForms';
import { getNavigationRoutes } from './navigation';
import { navigationService } from './navigationService';
import { openAtOnce } from './openContent';
import { findTabOf } from './tabs';

export interface DeepLink extends ContentLink {
  /** The path of the link as it came. */
  rawPath?: string;
}

/** The screen that it opens looks the content up, and gives way to it. */
const createDeepLinkAction = ({ containerId, itemId, rawPath }: DeepLink) =>
  openAtOnce('splash_screen', 'SplashScreen', { containerId, itemId, rawPath });

/** Screens that lie over the tabs are closed first: from there no action would reach the tabs. */
function dispatchInTabs(action: NavigationAction): void {
  navigationService.closeModals();
  navigationService.dispatch(action);
}

/** For a link whose way is free. */
export const resumeDeepLink = (link: DeepLink): void => dispatchInTabs(createDeepLinkAction(link));

/** Whether a changed form lies over the tabs, or in the given one. */
const isFormInTheWay = (tab?: string) =>
  isAnyFormChanged(routeKey => {
    const formTab = navigationService.findTabOfRoute(routeKey);
    return !formTab || formTab === tab;
  });

/** Of several links that are opened while the app asks, the user ends at the last one. */
const beginLink = latestOnly();

/** Asks first if that closes a changed form. */
export const openDeepLink =
  (link: DeepLink): Thunk<Promise<void>> =>
  async dispatch => {
    const isLatest = beginLink();
    // The link begins its tab anew. Without a changed form, only its loading screen looks it up.
    const tab = isAnyFormChanged() ? await dispatch(findLinkedTab(link)) : undefined;
    if (isLatest() && (!isFormInTheWay(tab) || (await askToDiscard())) && isLatest()) resumeDeepLink(link);
  };

/** Nothing if the content doesn't have the target, or not yet. */
const findLinkedTab =
  ({ containerId, itemId = '' }: DeepLink): Thunk<Promise<string | undefined>> =>
  async (_, getState) => {
    const campus = getSelectedCampusUuid(getState());
    const path = await findLinked({ containerId, itemId, campus }).catch(() => []);
    return findTabOf(path[0], getNavigationRoutes(getState()))?.routeName;
  };

/** Asks first if that closes a changed form. */
export async function openProfileLink(): Promise<void> {
  const isLatest = beginLink();
  if ((!isFormInTheWay() || (await askToDiscard())) && isLatest())
    dispatchInTabs(openAtOnce('ProfileScreen', 'ProfileScreen'));
}

/** Takes the link's loading screen off the stack that the user was in. */
export function leaveSplashScreen(): void {
  if (navigationService.getCurrentRoute()?.name !== 'SplashScreen') return;
  navigationService.dispatch(allowDeepLinkingNavigation(CommonActions.goBack()));
}
