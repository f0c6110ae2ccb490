/*
 * Runs actions through the real reducers for navigation, roots, popups, church and campus, and
 * reads the result mostly through the selectors that the app uses. Each state is built from the
 * initial one by `after`, so no test inherits another's state, and the order of its arguments is
 * the order of dispatch. `load` stands for the arrival of new tabs, which most cases need first.
 * Only the flag for the module's second phase is mocked.
 */
import { combineReducers } from '@reduxjs/toolkit';
import { featureFlags } from '@/app/core/config/flags';
import { pushCategoryActionTypes } from '@/app/core/store/actionTypes';
import type { RootState } from '@/app/core/store/state';
import { Settings } from '@/app/design/church/settings';
import * as modal from '@/app/profile/modal';
import type { ContainerChild } from '@/app/storage/content/rows';
import { campusReducer, selectCampusWithTenant } from '@/app/tenant/campus';
import { clearTenant, setActiveTenant, tenantReducer } from '@/app/tenant/tenant';
import * as nav from './navigation';
import { error, getHaveRootsFailed, init, request, rootsReducer } from './roots';

/**
 * The keys must be those of RootState, because the selectors look the slices up by name.
 */
const reducer = combineReducers({
  navigation: nav.navigationReducer,
  roots: rootsReducer,
  modal: modal.modalReducer,
  tenant: tenantReducer,
  campus: campusReducer,
});
type Action = Parameters<typeof reducer>[1];

/**
 * No reducer here handles 'start', so it yields the initial state. The cast hides that only these
 * five slices exist: a selector that reads another would find undefined.
 */
const after = (...actions: Action[]) =>
  actions.reduce(reducer, reducer(undefined, { type: 'start' })) as unknown as RootState;

const container = (uuid: string, type = 'default') => ({ uuid, type, position: 0 }) as ContainerChild;
const tabs = ['talks', 'events'].map(uuid => container(uuid));

/**
 * By default there is no former place: no tab, no deep route and an empty path.
 */
const load = (roots = tabs, tab = '', deepRoute = '', path: ContainerChild[] = []) =>
  init(roots, [], new Settings(), tab, deepRoute, path);

test('tabs, the selected one and what is open in it change in one step', () => {
  // The path begins with the tab's own container. The tab shows that one itself, so only 'summer'
  // and 'picnic' are left to be pushed.
  const path = [tabs[1]!, container('summer'), container('picnic')];
  const { navigation } = after(load(tabs, 'events', 'picnic', path));
  expect(navigation.routes.map(({ key }) => key)).toEqual(['talks', 'events']);
  expect(navigation.activeTabRoute).toBe('events');
  expect(navigation.pendingTabRoutes?.map(({ key }) => key)).toEqual(['summer', 'picnic']);
  expect(nav.getIsNavigationLoaded({ navigation } as RootState)).toBe(true);
});

test('each set of tabs is a new edition, equal or not, and so is the church that was left', () => {
  // The runs have zero to three actions, and each action adds one. Leaving the church counts too,
  // though it resets everything else.
  const editions = [[], [load()], [load(), load()], [load(), load(), clearTenant()]].map(actions =>
    nav.getNavigationEdition(after(...actions)),
  );
  expect(editions).toEqual([0, 1, 2, 3]);
  // Loading makes edition 1 and leaving makes 2; the tabs and the active route are back at their
  // initial values.
  const { navigation } = after(load(), nav.changeRoute('talks'), clearTenant());
  expect(navigation).toEqual({ ...after().navigation, edition: 2 });
});

test.each([
  ['a campus', selectCampusWithTenant('north', 'grace')],
  ['push categories', { type: pushCategoryActionTypes.SELECT_PUSH_CATEGORIES }],
])('who chooses %s comes to the first tab', (_, choose) => {
  // Both values are filled first, so that the empty strings can only come from the choice.
  const state = after(load(), nav.changeTabRoute('events'), nav.changeTabDeepRoute('picnic'), choose);
  expect([nav.getActiveTabRoute(state), nav.getActiveTabDeepRoute(state)]).toEqual(['', '']);
});

test('the roots remember that they could not be read, until they can', () => {
  const failed = error(new Error('damaged'));
  // A new request alone doesn't clear the failure; loaded roots or leaving the church do.
  expect(getHaveRootsFailed(after(request(), failed, request()))).toBe(true);
  expect(getHaveRootsFailed(after(request(), failed, load()))).toBe(false);
  expect(getHaveRootsFailed(after(request(), failed, clearTenant()))).toBe(false);
  // A failure after a successful load ends the fetching but keeps the tabs that were there.
  expect(after(load(), request(), failed).roots).toMatchObject({ collection: tabs, isFetching: false });
});

describe('the church-management module', () => {
  // The order matters: `slice(0, 3)` below has to cut off exactly the two types of the second
  // phase.
  const hmt = ['hmt_check_in', 'hmt_groups', 'hmt_events', 'hmt_serving', 'hmt_public_needs'];
  const entitled = { organization: { entitlements: [{ key: 'APP_CHMS' }] } };

  afterEach(() => jest.restoreAllMocks());

  test.each([
    ['without the entitlement', {}, true, []],
    ['with it', entitled, true, hmt],
    ['with it, before its second phase', entitled, false, hmt.slice(0, 3)],
  ])('in a church %s', (_, church, isPhase2, shown) => {
    jest.spyOn(featureFlags, 'HMT_DRAGGABLES_PHASE_2').mockReturnValue(isPhase2);
    // 'default' is tried along with the module's types, as one that must show in every church.
    for (const type of ['default', ...hmt]) {
      const state = after(setActiveTenant(church as never), load([container('tab', type)]));
      // The hidden tab is still in the slice; only `getNavigationRoutes` filters it out.
      expect(nav.getRoutes(state)).toHaveLength(1);
      expect(nav.getNavigationRoutes(state)).toHaveLength(['default', ...shown].includes(type) ? 1 : 0);
    }
  });
});

test('only the own screen of the first tab is the root', () => {
  const isRoot = (tab: string, deepRoute: string) =>
    nav.getIsRootTab(after(load(), nav.changeTabRoute(tab), nav.changeTabDeepRoute(deepRoute)));
  // An empty deep route and the tab's own name both mean that the tab shows its own screen.
  expect([isRoot('talks', ''), isRoot('talks', 'talks')]).toEqual([true, true]);
  expect([isRoot('talks', 'archive'), isRoot('events', 'events')]).toEqual([false, false]);
  // Without tabs there is no first key to equal the empty active tab.
  expect(nav.getIsRootTab(after())).toBe(false);
  expect(nav.getIsOnTabs(after(load(), nav.changeRoute('events')))).toBe(true);
  expect(nav.getIsOnTabs(after(load(), nav.changeRoute('SettingsScreen')))).toBe(false);
});

test('a link that leads nowhere keeps its status until it is reset', () => {
  const failed = [nav.fetchDeepLinkRoutes('list', 'item'), nav.deepLinkRouteNotFoundError('Not there')];
  // Progress is judged by the container id alone, here 'list'.
  expect(nav.getIsDeepLinkInProgress(after(failed[0]!))).toBe(true);
  expect(nav.getDeepLinkRouteErrorMsg(after(...failed))).toBe('Not there');
  const read = after(...failed, nav.clearDeepLinkError());
  // Clearing the error empties the message and leaves the status; only the reset on the next line
  // returns the slice to its start.
  expect([nav.getDeepLinkRouteStatus(read), nav.getDeepLinkRouteErrorMsg(read)]).toEqual(['error', '']);
  expect(after(...failed, nav.resetDeepLink()).navigation).toEqual(after().navigation);
});

test('a modal keeps its parameters when it is open', () => {
  const params = { uuid: 'talk', propertyUuid: 'video' };
  // Clearing the route removes just the name, since the opened modal still reads its parameters
  // from the store.
  const open = after(nav.showModalRoute('VideoModalScreen', params), nav.clearModalRoute());
  expect(nav.getActiveModalRoute(open)).toBe('');
  expect([nav.getVideoModalUuid(open), nav.getVideoModalPropertyUuid(open)]).toEqual(['talk', 'video']);
  // Opening without parameters replaces the initial `{ uuid: '' }` with undefined, so the uuid
  // selector has to fall back to ''.
  const without = after(nav.showModalRoute('MessageModal'));
  expect([nav.getModalParams(without), nav.getVideoModalUuid(without)]).toEqual([undefined, '']);
  expect(
    nav.getModalParams(after(nav.showModalRoute('VideoModalScreen', params), nav.clearModalParams())),
  ).toEqual({
    uuid: '',
  });
});

test('popups open and close one by one', () => {
  const state = after(
    modal.openWelcomeModal(),
    modal.openConfirmDeleteAllModal(),
    modal.closeWelcomeModal(),
    modal.setSuccessModalShouldNavigateBack(false),
  );
  // Spreading the untouched state first shows that nothing else changed: the welcome popup, opened
  // and closed again, must equal its start.
  expect(modal.getModal(state)).toEqual({
    ...modal.getModal(after()),
    confirmDeleteAllModalVisible: true,
    profileEditSuccessShouldNavigateBack: false,
  });
  expect(modal.getModal(after(modal.resetSuccessModalShouldNavigateBack()))).toEqual(modal.getModal(after()));
});
