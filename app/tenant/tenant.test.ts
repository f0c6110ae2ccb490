/*
 * Folds lists of actions through the real reducer and checks the slice that results, as a whole or
 * through selectors, with no store in between. Each list starts from the state that the reducer
 * gives for `undefined`, wrapped as a root state that holds nothing but `tenant`. A restart is
 * imitated by the `restored` action, which carries slices as they were stored. The selectors that
 * the search screen uses come from another module and run on the same states.
 */
import type { RootState } from '@/app/core/store/state';
import * as search from '@/app/lifecycle/finder/search/searchSelectors';
import { checkTenant } from '@/app/services/mobile/checkTenant';
import { restored } from '@/platform/savedState/restored';
import { ActivationSource, FingerprintStatus, TenantLoadStatus } from './names';
import type { Tenant } from './record';
import * as tenant from './tenant';

/**
 * Derived from the reducer's second parameter, so the helpers take whatever the reducer takes.
 */
type Action = Parameters<typeof tenant.tenantReducer>[1];

/**
 * The type 'start' matches no case, so the inner call yields the initial state, and the actions
 * then apply from left to right. The cast is needed because the other slices are absent.
 */
const stateAfter = (...actions: Action[]) =>
  ({
    tenant: actions.reduce(tenant.tenantReducer, tenant.tenantReducer(undefined, { type: 'start' })),
  }) as RootState;

/**
 * The ID follows from the name, so Grace has 'id of Grace', which a test below expects literally.
 */
const church = (name: string, more: Partial<Tenant> = {}) =>
  checkTenant({ tenantId: `id of ${name}`, name, ...more });

const lighthouse = church('Lighthouse');
const grace = church('Grace');

/** Something in every corner of the slice. */
const amidTheSearch = [
  tenant.setTenantLoadStatus(TenantLoadStatus.LOADED),
  tenant.setActivatedTenants([lighthouse]),
  tenant.setActiveTenant(lighthouse),
  tenant.fingerprintSucceeded(grace),
  tenant.validateKeywordFailure(new Error('missing')),
  tenant.showSearchScreen(),
  tenant.setSearchQuery('gra'),
  tenant.searchTenantSuccess([grace]),
  tenant.setTenantLoadedFromDB(),
  tenant.tenantOnboardedFromDb(true),
];

test.each([
  ['adding a church', tenant.setupTenantSelection(), TenantLoadStatus.LOADED, true],
  ['leaving the church', tenant.clearTenant(), TenantLoadStatus.NOT_LOADED, false],
])('%s keeps only the list of activated churches', (_, action, tenantLoadStatus, isSwitchingTenant) => {
  const state = stateAfter(...amidTheSearch, action);
  // Compares the whole slice, so a query, result, match or error that outlived the reset would
  // fail here.
  expect(state.tenant).toEqual({
    ...tenant.tenantInitialState,
    activatedTenants: [lighthouse],
    fingerprintStatus: FingerprintStatus.NOT_APPLICABLE,
    tenantLoadStatus,
    isSwitchingTenant,
  });
  // Starts afresh with just two actions. After adding, the flag is true and activating Grace turns
  // it off; after leaving, it was false already and has to stay so.
  expect(tenant.getIsSwitchingTenant(stateAfter(action, tenant.setActiveTenant(grace)))).toBe(false);
});

describe('after a restart', () => {
  const restart = (slices: Record<string, unknown>) => stateAfter(restored(slices)).tenant;

  test('the church is back, and nothing is under way any more', () => {
    // Changing the query from 'gra' to 'grace' sets `isSearchInProgress` again, and the request
    // sets `isValidatingKeyword`. Both are therefore true before the restart, or their reset would
    // prove nothing.
    const before = stateAfter(
      ...amidTheSearch,
      tenant.setSearchQuery('grace'),
      tenant.validateKeywordRequest(),
    ).tenant;
    // The round trip through JSON gives fresh plain objects, so equality can't come from shared
    // references.
    const stored = JSON.parse(JSON.stringify(before));
    expect(restart({ tenant: stored })).toEqual({
      ...before,
      fingerprintStatus: FingerprintStatus.UNKNOWN,
      isValidatingKeyword: false,
      isSearchInProgress: false,
    });
  });

  // No slice and a slice that is no record both leave the initial state, while a partial record
  // gets its missing fields from there.
  test.each([
    [{}, {}],
    [{ tenant: 'damaged' }, {}],
    [{ tenant: { activeTenant: grace } }, { activeTenant: grace }],
  ])('%j leaves no field empty', (slices, found) => {
    expect(restart(slices)).toEqual({ ...tenant.tenantInitialState, ...found });
  });

  test.each([
    [TenantLoadStatus.LOADING, TenantLoadStatus.UNKNOWN],
    [TenantLoadStatus.FETCHING, TenantLoadStatus.UNKNOWN],
    [TenantLoadStatus.NOT_LOADED, TenantLoadStatus.NOT_LOADED],
  ])('a church that was %s is %s', (tenantLoadStatus, expected) => {
    expect(restart({ tenant: { tenantLoadStatus } }).tenantLoadStatus).toBe(expected);
  });

  test('the reason why a keyword failed can still be read', () => {
    const { tenant: before } = stateAfter(tenant.validateKeywordFailure(new Error('missing')));
    // JSON turns an `Error` into `{}`, since its message isn't enumerable. The text survives
    // because the action creator has copied it into a plain object.
    const slice = restart(JSON.parse(JSON.stringify({ tenant: before })));
    expect(slice.keywordValidationError).toEqual({ message: 'missing' });
  });
});

test('how a church was found is stored with it', () => {
  const sourceAfter = (action: Action) => tenant.getActivationSource(stateAfter(action));
  expect(sourceAfter(tenant.validateKeywordSuccess(grace))).toBe(ActivationSource.KEYWORD);
  expect(sourceAfter(tenant.selectTenantSearchResult(grace))).toBe(ActivationSource.SEARCH);
  // `toBe` also demands that the state holds the very object of the payload.
  expect(tenant.getMatchedTenant(stateAfter(tenant.selectTenantSearchResult(grace)))).toBe(grace);
});

// A string is a typed query, an array is a result and an error is a failed request. 'nothing' and
// 'nothing new' match none of the three keys compared below, so all three selectors have to give
// false.
test.each([
  [['grace', ' grace  '], 'that it searches'],
  [['grace', [grace], ' grace  '], 'nothing new'],
  [['gr'], 'nothing'],
  [[' '], 'the start'],
  [['grace'], 'that it searches'],
  [['grace', []], 'that nothing was found'],
  [['grace', [grace]], 'nothing new'],
  [['grace', new Error('offline')], 'that nothing was found'],
])('a search that went %j shows %s', (steps, shown) => {
  const actions = steps.map(step => {
    if (typeof step === 'string') return tenant.setSearchQuery(step);
    return Array.isArray(step) ? tenant.searchTenantSuccess(step) : tenant.searchTenantFailure(step);
  });
  const state = stateAfter(...actions);
  expect({
    'the start': search.getShowEmptySearchView(state),
    'that it searches': search.getShowSearchLoadingSpinner(state),
    'that nothing was found': search.getShowNoSearchResults(state),
  }).toEqual({
    'the start': shown === 'the start',
    'that it searches': shown === 'that it searches',
    'that nothing was found': shown === 'that nothing was found',
  });
});

test('the finder works on the church that was found, before one is active', () => {
  // The ID falls back to the matched church. The name, key and push categories don't, so they show
  // what stands for no church.
  const found = stateAfter(tenant.setMatchedTenant(grace));
  expect(tenant.getActiveTenantUuid(found)).toBe('id of Grace');
  expect(tenant.getTenantName(found)).toBe('Your Church');
  expect(tenant.getOrgKeyFromActiveTenant(found)).toBe('');
  expect(tenant.getActiveTenantPushCategories(found)).toBeNull();
  expect(tenant.getTenantPushCategoriesBySubscription(found)).toEqual({
    defaultSubscriptions: [],
    optional: [],
  });
  expect(tenant.getActiveTenantUuid(stateAfter())).toBe('');
});

test('churches are sorted by name, and their push categories by position', () => {
  // Given in the wrong order, 2 before 1, so that sorting has something to do. Youth leaves out
  // `default_subscription`, which has to count as optional.
  const news = { uuid: 'news', name: 'News', position: 2, default_subscription: true };
  const youth = { uuid: 'youth', name: 'Youth', position: 1 };
  const state = stateAfter(
    tenant.setActivatedTenants([lighthouse, grace]),
    tenant.setActiveTenant(church('Grace', { pushCategories: [news, youth] })),
  );
  expect(tenant.getActivatedTenantsSortedByName(state)).toEqual([grace, lighthouse]);
  expect(tenant.getActiveTenantPushCategories(state)).toEqual([youth, news]);
  expect(tenant.getTenantPushCategoriesBySubscription(state)).toEqual({
    defaultSubscriptions: [news],
    optional: [youth],
  });
});
