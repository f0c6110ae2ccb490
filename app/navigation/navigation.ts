// The `navigation` slice: the tabs and the current route.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { createSelector } from 'reselect';
import { featureFlags } from '@/app/core/config/flags';
import { deepLinkActionTypes, pushCategoryActionTypes } from '@/app/core/store/actionTypes';
import type { RootState } from '@/app/core/store/state';
import { themeNavigationSettings } from '@/app/design/church/bars';
import { getTheme, getUnThemedNavigationSettings } from '@/app/design/theme/themeSlice';
import { selectCampusWithTenant } from '@/app/tenant/campus';
import { shouldShowHMTModules } from '@/app/tenant/entitlements';
import { clearTenant, setupTenantSelection } from '@/app/tenant/tenant';
import { DeepLinkFetchStatus, HMTContainers, HMTPhase2Containers } from './names';
import { clearRoots, init } from './roots';
import type { AllRoutes, PlainRouteName, RouteArgs } from './routes';
import { getInitialTabRoute, makeNavigationRoutes, type NavigationRoute, routesToPush } from './tabs';

export interface VideoModalParams {
  uuid?: string;
  propertyUuid?: string;
}

export interface NavigationSlice {
  routes: NavigationRoute[];
  isLoaded: boolean;
  /** Grows whenever the tree of screens has to be built anew. */
  edition: number;
  /** The name of the screen that has the focus. */
  activeRoute: string;
  activeTabRoute: string;
  /** The container that the selected tab shows. */
  activeTabDeepRoute: string;
  /** The message that the selected tab shows; new content waits for as long. */
  activeTabDeepRouteMessageId: string | null;
  /** A root route that was asked for and isn't open yet. */
  activeModalRoute: PlainRouteName | '';
  modalParams: AllRoutes[PlainRouteName];
  /** What was open in the selected tab before the tabs were made anew. */
  pendingTabRoutes: NavigationRoute[] | null;
  deepLinkContainerId: string;
  deepLinkItemId: string;
  deepLinkRouteStatus: DeepLinkFetchStatus | '';
  deepLinkErrorMsg: string;
  /** A screen without a tab bar is open in a tab. */
  isTabHidden: boolean;
}

declare module '@/app/core/store/state' {
  interface RootState {
    navigation: NavigationSlice;
  }
}

const noDeepLink = {
  deepLinkContainerId: '',
  deepLinkItemId: '',
  deepLinkRouteStatus: '',
  deepLinkErrorMsg: '',
} as const;

const initialState: NavigationSlice = {
  routes: [],
  isLoaded: false,
  edition: 0,
  activeRoute: '',
  activeTabRoute: '',
  activeTabDeepRoute: '',
  activeTabDeepRouteMessageId: null,
  activeModalRoute: '',
  modalParams: { uuid: '' },
  pendingTabRoutes: null,
  ...noDeepLink,
  isTabHidden: false,
};

export const changeRoute = createAction<string>('CHANGE_ROUTE');
export const changeTabRoute = createAction<string>('CHANGE_TAB_ROUTE');
export const changeTabDeepRoute = createAction<string>('CHANGE_TAB_DEEP_ROUTE');
export const changeTabDeepRouteMessageId = createAction<string | null>('CHANGE_TAB_DEEP_ROUTE_MESSAGE_ID');
export const changeTabDeepRouteAndMessageId = createAction(
  'CHANGE_TAB_DEEP_ROUTE_AND_MESSAGE_ID',
  (id: string, messageId: string | null) => ({ payload: { id, messageId } }),
);

/** Asks for a root route; it opens as soon as there are tabs (an error even before), and reads its params from the store. */
export const showModalRoute = createAction(
  'SHOW_MODAL_ROUTE',
  (...[routeName, modalParams]: RouteArgs<PlainRouteName>) => ({ payload: { routeName, modalParams } }),
);
export const clearModalRoute = createAction('CLEAR_MODAL_ROUTE');
export const clearModalParams = createAction('CLEAR_MODAL_PARAMS');
export const setPendingTabRoutes = createAction<NavigationRoute[] | null>('SET_PENDING_TAB_ROUTES');
export const hideMiniPlayerTab = createAction('HIDE_MINI_PLAYER_TAB');
export const showMiniPlayerTab = createAction('SHOW_MINI_PLAYER_TAB');

export const navigateToDeepLink = createAction(
  deepLinkActionTypes.NAVIGATE_TO_DEEP_LINK,
  (selectedCampus: string, containerId: string, itemId: string) => ({
    payload: { selectedCampus, containerId, itemId },
  }),
);
export const fetchDeepLinkRoutes = createAction(
  deepLinkActionTypes.FETCHING_ROUTES,
  (containerId: string, itemId: string) => ({ payload: { containerId, itemId } }),
);
export const resetDeepLink = createAction(deepLinkActionTypes.CLEAR_ROUTES);
export const deepLinkRouteNotFoundError = createAction<string>(deepLinkActionTypes.ROUTE_NOT_FOUND_ERROR);
/** The status stays until the link is reset. */
export const clearDeepLinkError = createAction(deepLinkActionTypes.CLEAR_ERROR);

/** Other content is due, and with it the first tab. */
const forgetPlace = (state: NavigationSlice) => {
  state.activeTabRoute = '';
  state.activeTabDeepRoute = '';
};

export const navigationReducer = createReducer(initialState, on =>
  on
    .addCase(init, (state, { payload: { roots, cards, settings, ...formerPlace } }) => {
      const routes = makeNavigationRoutes(roots, cards, settings);
      const activeTabRoute = getInitialTabRoute(routes, formerPlace);
      const tab = routes.find(({ routeName }) => routeName === activeTabRoute);
      return {
        ...state,
        isLoaded: true,
        edition: state.edition + 1,
        routes,
        activeTabRoute,
        pendingTabRoutes: routesToPush(formerPlace.navigationStack, tab),
      };
    })
    .addCase(clearTenant, state => ({ ...initialState, edition: state.edition + 1 }))
    .addCase(clearRoots, state => {
      state.routes = [];
      state.isLoaded = false;
      state.pendingTabRoutes = null;
      forgetPlace(state);
    })
    .addCase(selectCampusWithTenant, forgetPlace)
    .addCase(pushCategoryActionTypes.SELECT_PUSH_CATEGORIES, forgetPlace)
    .addCase(changeRoute, (state, { payload }) => {
      state.activeRoute = payload;
    })
    .addCase(changeTabRoute, (state, { payload }) => {
      state.activeTabRoute = payload;
    })
    .addCase(changeTabDeepRoute, (state, { payload }) => {
      state.activeTabDeepRoute = payload;
    })
    .addCase(changeTabDeepRouteMessageId, (state, { payload }) => {
      state.activeTabDeepRouteMessageId = payload;
    })
    .addCase(changeTabDeepRouteAndMessageId, (state, { payload }) => {
      state.activeTabDeepRoute = payload.id;
      state.activeTabDeepRouteMessageId = payload.messageId;
    })
    .addCase(showModalRoute, (state, { payload }) => {
      state.activeModalRoute = payload.routeName;
      state.modalParams = payload.modalParams;
    })
    .addCase(clearModalRoute, state => {
      state.activeModalRoute = '';
    })
    .addCase(clearModalParams, state => {
      state.modalParams = initialState.modalParams;
    })
    .addCase(setPendingTabRoutes, (state, { payload }) => ({ ...state, pendingTabRoutes: payload }))
    .addCase(fetchDeepLinkRoutes, (state, { payload }) => {
      state.deepLinkContainerId = payload.containerId;
      state.deepLinkItemId = payload.itemId;
      state.deepLinkRouteStatus = DeepLinkFetchStatus.FETCHING;
    })
    .addCase(resetDeepLink, state => ({ ...state, ...noDeepLink }))
    // Another church has nothing that a waiting link could lead to.
    .addCase(setupTenantSelection, state => ({ ...state, ...noDeepLink }))
    .addCase(deepLinkRouteNotFoundError, (state, { payload }) => {
      state.deepLinkRouteStatus = DeepLinkFetchStatus.ERROR;
      state.deepLinkErrorMsg = payload;
    })
    .addCase(clearDeepLinkError, state => {
      state.deepLinkErrorMsg = '';
    })
    .addCase(hideMiniPlayerTab, state => {
      state.isTabHidden = true;
    })
    .addCase(showMiniPlayerTab, state => {
      state.isTabHidden = false;
    }),
);

export const getNavigation = (state: RootState) => state.navigation;
export const getIsNavigationLoaded = (state: RootState) => getNavigation(state).isLoaded;
export const getNavigationEdition = (state: RootState) => getNavigation(state).edition;
/** All tabs, also those that the church isn't entitled to. */
export const getRoutes = (state: RootState) => getNavigation(state).routes;
export const getActiveRoute = (state: RootState) => getNavigation(state).activeRoute;
export const getActiveTabRoute = (state: RootState) => getNavigation(state).activeTabRoute;
export const getActiveTabDeepRoute = (state: RootState) => getNavigation(state).activeTabDeepRoute;
export const getActiveTabDeepRouteMessageId = (state: RootState) =>
  getNavigation(state).activeTabDeepRouteMessageId;
export const getPendingTabRoutes = (state: RootState) => getNavigation(state).pendingTabRoutes;
export const getActiveModalRoute = (state: RootState) => getNavigation(state).activeModalRoute;
export const getModalParams = (state: RootState) => getNavigation(state).modalParams;
const getVideoModalParams = (state: RootState) => getModalParams(state) as VideoModalParams | undefined;
export const getVideoModalUuid = (state: RootState) => getVideoModalParams(state)?.uuid ?? '';
export const getVideoModalPropertyUuid = (state: RootState) => getVideoModalParams(state)?.propertyUuid ?? '';
export const getDeepLinkContainerId = (state: RootState) => getNavigation(state).deepLinkContainerId;
export const getDeepLinkItemId = (state: RootState) => getNavigation(state).deepLinkItemId;
export const getDeepLinkRouteStatus = (state: RootState) => getNavigation(state).deepLinkRouteStatus;
export const getDeepLinkRouteErrorMsg = (state: RootState) => getNavigation(state).deepLinkErrorMsg;
export const getIsDeepLinkInProgress = (state: RootState) => getDeepLinkContainerId(state) !== '';
export const getIsOnSplashScreen = (state: RootState) => getActiveRoute(state) === 'SplashScreen';
export const getIsTabHidden = (state: RootState) =>
  featureFlags.VIDEO_PLAYER() && getNavigation(state).isTabHidden;

export function hiddenTypes(hasModule: boolean): readonly string[] {
  if (!hasModule) return HMTContainers;
  return featureFlags.HMT_DRAGGABLES_PHASE_2() ? [] : HMTPhase2Containers;
}

/** Returns whether the church may show a type of container: those of a module need an entitlement. */
export const getIsTypeShown = createSelector(
  shouldShowHMTModules,
  hasModule => (type: string) => !hiddenTypes(hasModule).includes(type),
);

export const getNavigationRoutes = createSelector(getRoutes, getIsTypeShown, (routes, isShown) =>
  routes.filter(({ container }) => isShown(container.type)),
);

/** The tab that new screens start in: one that is selected but not shown gives way to the first. */
export function getShownTabRoute(state: RootState): string {
  const routes = getNavigationRoutes(state);
  const selected = routes.find(({ routeName }) => routeName === getActiveTabRoute(state));
  return (selected ?? routes[0])?.routeName ?? '';
}

export const getNavigationSettings = createSelector(
  getUnThemedNavigationSettings,
  getTheme,
  themeNavigationSettings,
);

/** A content screen has the focus: those of a tab all carry the tab's name. */
export const getIsOnTabs = (state: RootState) =>
  getNavigationRoutes(state).some(({ key }) => key === getActiveRoute(state));

/** The first tab shows its own screen. */
export const getIsRootTab = (state: RootState) => {
  const [first] = getNavigationRoutes(state);
  const tab = getActiveTabRoute(state);
  return first?.key === tab && ['', tab].includes(getActiveTabDeepRoute(state));
};
