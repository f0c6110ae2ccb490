// The `tenant` slice: the active church, and the state of the finder, in which users look for another one.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { createSelector } from 'reselect';
import type { RootState } from '@/app/core/store/state';
import { checkStoredTenant, checkStoredTenants } from '@/app/services/mobile/checkTenant';
import { isPlainRecord } from '@/platform/savedState/records';
import { restored } from '@/platform/savedState/restored';
import { ActivationSource, FingerprintStatus, TenantLoadStatus } from './names';
import type { Tenant, TenantPushCategory } from './record';

/** Only the error's text is kept, since this slice is persisted. */
interface Failure {
  message: string;
}

export interface Coordinates {
  latitude: number;
  longitude: number;
}

/**
 * A field that is added here also needs an initial value, which it takes whenever a stored slice
 * lacks it.
 */
export interface TenantState {
  tenantLoadStatus: TenantLoadStatus;
  /**
   * Starts as UNKNOWN again after a restart, whatever was stored, and is NOT_APPLICABLE once the
   * user adds or leaves a church.
   */
  fingerprintStatus: FingerprintStatus;
  /** How the matched church was found: an `ActivationSource`, or what the phone reports. */
  activationSource: string | null;
  /**
   * True from `validateKeywordRequest` until the success or the failure arrives.
   */
  isValidatingKeyword: boolean;
  /**
   * Cleared when the next validation starts. A success leaves it alone.
   */
  keywordValidationError: Failure | null;
  isSearchScreenVisible: boolean;
  /**
   * Set by the change of the query, not by `searchTenantRequest`, so it is already true before a
   * request goes out. Going from 'gr' to 'gra' sets it, while going from 'gra' to 'gra ' leaves it
   * as it is. A result or a failure ends it.
   */
  isSearchInProgress: boolean;
  /** Whether the finder is open to add another church. The former one stays on the screens behind it. */
  isSwitchingTenant: boolean;
  /** The campus of the church that was active, to restore if the user cancels. The finder may change it. */
  campusBeforeAdding: { tenantId: string; uuid: string } | null;
  searchError: Failure | null;
  searchQuery: string;
  searchCoordinates: Coordinates | null;
  /**
   * The former results stay while a new search runs, until a success replaces them or hiding the
   * search screen empties them.
   */
  searchResults: Tenant[];
  /** The church that was found or fetched last. */
  matchedTenant: Tenant | null;
  /** The church whose content the app shows. */
  activeTenant: Tenant | null;
  /** All churches that were ever activated on this phone. */
  activatedTenants: Tenant[];
  /**
   * Goes back to false when `tenantOnboardedFromDb` delivers whether to show the prompt.
   */
  loadedFromDB: boolean;
  displayOnboardingPrompt: boolean;
}

/**
 * Merges the slice into the type of the root state, so the core store needn't import this module.
 * It affects types alone and doesn't register the reducer.
 */
declare module '@/app/core/store/state' {
  interface RootState {
    tenant: TenantState;
  }
}

/**
 * Has four uses: the reducer's start, the base of both resets, the filler for fields that a stored
 * slice lacks, and what the selectors read when the slice is absent.
 */
export const tenantInitialState: TenantState = {
  tenantLoadStatus: TenantLoadStatus.UNKNOWN,
  fingerprintStatus: FingerprintStatus.UNKNOWN,
  activationSource: null,
  isValidatingKeyword: false,
  keywordValidationError: null,
  isSearchScreenVisible: false,
  isSearchInProgress: false,
  isSwitchingTenant: false,
  campusBeforeAdding: null,
  searchError: null,
  searchQuery: '',
  searchCoordinates: null,
  searchResults: [],
  matchedTenant: null,
  activeTenant: null,
  activatedTenants: [],
  loadedFromDB: false,
  displayOnboardingPrompt: false,
};

/**
 * Prepares the payload from anything that has a message: `new Error('missing')` becomes `{
 * message: 'missing' }`. The stack and the class are dropped, and the plain object survives JSON,
 * which an `Error` doesn't.
 */
const withFailure = ({ message }: Failure) => ({ payload: { message } });

export const setTenantLoadStatus = createAction<TenantLoadStatus>('tenant/SET_TENANT_LOAD_STATUS');
export const setActiveTenant = createAction<Tenant | null>('tenant/SET_ACTIVE_TENANT');
export const setActivatedTenants = createAction<Tenant[]>('tenant/SET_ACTIVATED_TENANTS');
export const setActivationSource = createAction<string | null>('tenant/SET_ACTIVATION_SOURCE');
export const fingerprintStarted = createAction('tenant/FINGERPRINT_STARTED');
export const fingerprintSucceeded = createAction<Tenant>('tenant/FINGERPRINT_SUCCEEDED');
export const fingerprintFailed = createAction('tenant/FINGERPRINT_FAILED');
export const validateKeywordRequest = createAction('tenant/VALIDATE_KEYWORD_REQUEST');
export const validateKeywordSuccess = createAction<Tenant>('tenant/VALIDATE_KEYWORD_SUCCESS');
export const validateKeywordFailure = createAction('tenant/VALIDATE_KEYWORD_FAILURE', withFailure);
/** Opens the finder to add another church. */
export const setupTenantSelection = createAction('tenant/APPEND_TENANT');
/**
 * Has to be dispatched after `setupTenantSelection`, because the reset there puts this field back
 * to null.
 */
export const setCampusBeforeAdding = createAction<TenantState['campusBeforeAdding']>(
  'tenant/SET_CAMPUS_BEFORE_ADDING',
);
/** Disconnects from the church. */
export const clearTenant = createAction('tenant/DISCONNECT_TENANT');
export const showSearchScreen = createAction('tenant/SHOW_SEARCH_SCREEN');
export const hideSearchScreen = createAction('tenant/HIDE_SEARCH_SCREEN');
export const setSearchQuery = createAction<string>('tenant/SET_SEARCH_QUERY');
export const setSearchCoordinates = createAction<Coordinates | null>('tenant/SET_SEARCH_COORDINATES');
/**
 * Just clears the former error. The busy flag was set when the query changed.
 */
export const searchTenantRequest = createAction('tenant/SEARCH_TENANT_REQUEST');
export const searchTenantSuccess = createAction<Tenant[]>('tenant/SEARCH_TENANT_SUCCESS');
export const searchTenantFailure = createAction('tenant/SEARCH_TENANT_FAILURE', withFailure);
/**
 * Without an argument it means true, so callers pass a value only to take the mark back.
 */
export const setTenantLoadedFromDB = createAction('tenant/TENANT_LOADED_FROM_DB', (isLoaded = true) => ({
  payload: isLoaded,
}));
export const tenantOnboardedFromDb = createAction<boolean>('tenant/TENANT_ONBOARDED_FROM_DB');
export const setDisplayedTenantOnboardingPrompt = createAction('tenant/TENANT_DISPLAYED_ONBOARDING_PROMPT');
export const selectTenantSearchResult = createAction<Tenant>('tenant/SELECT_TENANT_SEARCH_RESULT');
export const setMatchedTenant = createAction<Tenant | null>('tenant/SET_MATCHED_TENANT');

/**
 * Makes a case reducer that writes the payload into one field. The generic ties the payload's type
 * to that field, so an action with another payload doesn't compile.
 */
const sets =
  <Field extends keyof TenantState>(field: Field) =>
  (state: TenantState, { payload }: { payload: TenantState[Field] }) => {
    // `state` is an Immer draft here, so the assignment doesn't touch the former state.
    state[field] = payload;
  };

/**
 * For actions that need no payload. `change` is created once, when the reducer is built, and its
 * values are reused for each dispatch.
 */
const becomes = (change: Partial<TenantState>) => (state: TenantState) => ({ ...state, ...change });

/**
 * Starts over from the initial state and carries over nothing but the activated churches, so the
 * active church, the match and the search are gone afterwards. `change` comes last and therefore
 * wins over the values above it. A new field is reset too, unless it is named here.
 */
const resetsTo = (change: Partial<TenantState>) => (state: TenantState) => ({
  ...tenantInitialState,
  activatedTenants: state.activatedTenants,
  fingerprintStatus: FingerprintStatus.NOT_APPLICABLE,
  ...change,
});

/**
 * Accepts just the two settled statuses from storage. LOADING and FETCHING describe a request that
 * ended with the app, so they become UNKNOWN, as do TIMEOUT, a missing status and any other value.
 */
const isPersistedStatus = (status: unknown): status is TenantLoadStatus =>
  status === TenantLoadStatus.LOADED || status === TenantLoadStatus.NOT_LOADED;

/**
 * Some cases assign to the Immer draft and others return a new object. One case must not do both,
 * since Immer throws when a changed draft comes with another return value. In the `restored` case
 * the order of the spreads matters: initial values first, then the stored ones, then the checked
 * and reset fields, which win over both. Anything that isn't a record leaves the state as it was.
 */
export const tenantReducer = createReducer(tenantInitialState, on =>
  on
    // Requests that were running when the app was closed don't continue.
    .addCase(restored, (state, { payload: { tenant: stored } }) =>
      isPlainRecord(stored)
        ? {
            ...tenantInitialState,
            ...stored,
            activeTenant: checkStoredTenant(stored.activeTenant),
            matchedTenant: checkStoredTenant(stored.matchedTenant),
            activatedTenants: checkStoredTenants(stored.activatedTenants),
            searchResults: checkStoredTenants(stored.searchResults),
            tenantLoadStatus: isPersistedStatus(stored.tenantLoadStatus)
              ? stored.tenantLoadStatus
              : TenantLoadStatus.UNKNOWN,
            fingerprintStatus: FingerprintStatus.UNKNOWN,
            isValidatingKeyword: false,
            isSearchInProgress: false,
          }
        : state,
    )
    .addCase(setTenantLoadStatus, sets('tenantLoadStatus'))
    .addCase(setActiveTenant, (state, { payload }) => ({
      ...state,
      activeTenant: payload,
      isSwitchingTenant: false,
    }))
    .addCase(setActivatedTenants, sets('activatedTenants'))
    .addCase(setActivationSource, sets('activationSource'))
    .addCase(fingerprintStarted, becomes({ fingerprintStatus: FingerprintStatus.IN_PROGRESS }))
    .addCase(fingerprintSucceeded, (state, { payload }) => ({
      ...state,
      fingerprintStatus: FingerprintStatus.MATCHED,
      matchedTenant: payload,
    }))
    .addCase(fingerprintFailed, becomes({ fingerprintStatus: FingerprintStatus.NOT_MATCHED }))
    .addCase(validateKeywordRequest, becomes({ isValidatingKeyword: true, keywordValidationError: null }))
    .addCase(validateKeywordSuccess, (state, { payload }) => ({
      ...state,
      isValidatingKeyword: false,
      activationSource: ActivationSource.KEYWORD,
      matchedTenant: payload,
    }))
    .addCase(validateKeywordFailure, (state, { payload }) => ({
      ...state,
      isValidatingKeyword: false,
      keywordValidationError: payload,
    }))
    // Still LOADED, since the former church's screens stay behind the finder.
    .addCase(
      setupTenantSelection,
      resetsTo({ tenantLoadStatus: TenantLoadStatus.LOADED, isSwitchingTenant: true }),
    )
    .addCase(setCampusBeforeAdding, sets('campusBeforeAdding'))
    .addCase(clearTenant, resetsTo({ tenantLoadStatus: TenantLoadStatus.NOT_LOADED }))
    .addCase(showSearchScreen, becomes({ isSearchScreenVisible: true }))
    .addCase(
      hideSearchScreen,
      becomes({ isSearchScreenVisible: false, searchQuery: '', searchResults: [], searchError: null }),
    )
    // Blanks around the query make no difference: they neither start a search nor end the running one.
    .addCase(setSearchQuery, (state, { payload }) => ({
      ...state,
      searchQuery: payload,
      isSearchInProgress: state.isSearchInProgress || payload.trim() !== state.searchQuery.trim(),
    }))
    .addCase(setSearchCoordinates, sets('searchCoordinates'))
    .addCase(searchTenantRequest, becomes({ searchError: null }))
    .addCase(searchTenantSuccess, (state, { payload }) => ({
      ...state,
      searchResults: payload,
      isSearchInProgress: false,
    }))
    .addCase(searchTenantFailure, (state, { payload }) => ({
      ...state,
      searchError: payload,
      isSearchInProgress: false,
    }))
    .addCase(setTenantLoadedFromDB, sets('loadedFromDB'))
    .addCase(tenantOnboardedFromDb, (state, { payload }) => ({
      ...state,
      loadedFromDB: false,
      displayOnboardingPrompt: payload,
    }))
    .addCase(setDisplayedTenantOnboardingPrompt, becomes({ displayOnboardingPrompt: false }))
    .addCase(selectTenantSearchResult, (state, { payload }) => ({
      ...state,
      activationSource: ActivationSource.SEARCH,
      matchedTenant: payload,
    }))
    .addCase(setMatchedTenant, sets('matchedTenant')),
);

/**
 * Every slice is optional, so the selectors also accept a state in which `tenant` is missing.
 */
type State = Partial<RootState>;

/**
 * Makes a selector for one field. It returns the stored value itself and not a copy, which the
 * memoized selectors below rely on: they compute again only when that reference changes.
 */
const read =
  <Field extends keyof TenantState>(field: Field) =>
  (state: State): TenantState[Field] =>
    (state.tenant ?? tenantInitialState)[field];

/**
 * Unlike the selectors made by `read`, it has no fallback and so asks for a complete root state.
 */
export const getTenant = (state: RootState) => state.tenant;
export const getTenantLoadStatus = read('tenantLoadStatus');
export const getTenantLoadedFromDB = read('loadedFromDB');
export const getFingerprintStatus = read('fingerprintStatus');
export const getActivationSource = read('activationSource');
export const getIsValidatingKeyword = read('isValidatingKeyword');
export const getKeywordValidationError = read('keywordValidationError');
export const getMatchedTenant = read('matchedTenant');
export const getActiveTenant = read('activeTenant');
export const getActivatedTenants = read('activatedTenants');
export const getIsSwitchingTenant = read('isSwitchingTenant');
export const getCampusBeforeAdding = read('campusBeforeAdding');
export const getDisplayTenantOnboardingPrompt = read('displayOnboardingPrompt');

export const getTenantIsFetching = (state: State) => getTenantLoadStatus(state) === TenantLoadStatus.FETCHING;
export const getTenantFetchingTimedOut = (state: State) =>
  getTenantLoadStatus(state) === TenantLoadStatus.TIMEOUT;
export const getTenantIsFetchingOrTimedOut = (state: State) =>
  getTenantIsFetching(state) || getTenantFetchingTimedOut(state);

/** Whether to show the finder, because there is no church yet. */
export const getConsolidatedRequiresOnboarding = (state: State) => {
  // UNKNOWN gives false, so the finder isn't called for while it is still open whether there is a
  // church. FETCHING and TIMEOUT give false as well.
  const status = getTenantLoadStatus(state);
  return status === TenantLoadStatus.NOT_LOADED || status === TenantLoadStatus.LOADING;
};

export const getMatchedTenantUuid = (state: State) => getMatchedTenant(state)?.tenantId ?? '';
/** Without an active church, that of the church that the finder has found. */
export const getActiveTenantUuid = (state: State) =>
  getActiveTenant(state)?.tenantId ?? getMatchedTenantUuid(state);
/**
 * `||` rather than `??`, so an empty name is replaced too.
 */
export const getTenantName = (state: State) => getActiveTenant(state)?.name || 'Your Church';
/**
 * As with the other text selectors here, a missing church and a missing field both give ''.
 */
export const getTenantLogoUrl = (state: State) => getActiveTenant(state)?.brandmarkUrl ?? '';
export const getActiveTenantPlaceholderImageUrl = (state: State) =>
  getActiveTenant(state)?.placeholderImageUrl ?? '';
export const getDefaultAppIconId = (state: State) => getActiveTenant(state)?.defaultAppIconId ?? '';
/**
 * Doesn't fall back to the matched church, unlike `getActiveTenantUuid`. While the finder has a
 * match and no church is active, there is an ID but no key.
 */
export const getOrgKeyFromActiveTenant = (state: State) => getActiveTenant(state)?.organization?.key ?? '';
/**
 * Gives null at whichever step of the path something is missing, and not ''.
 */
export const getHMTTenantUrlFromActiveTenant = (state: State) =>
  getActiveTenant(state)?.organization?.hmt?.tenantUrl ?? null;
/**
 * Takes the matched church's info when there is no active church, and also when the active one has
 * none. Without either, the result is undefined.
 */
export const getTenantCurrentDbInfo = (state: State) =>
  getActiveTenant(state)?.currentDbInfo ?? getMatchedTenant(state)?.currentDbInfo;

/**
 * Compares code units and not by the rules of a language, so 'Zion' comes before 'abbey'. Equal
 * names give 0 and keep their order, since the sort is stable.
 */
const byName = (one: Tenant, other: Tenant) => (one.name < other.name ? -1 : one.name > other.name ? 1 : 0);

/**
 * Sorts a copy, because `sort` works in place and would otherwise alter the array in the state.
 * The same sorted array is returned until the list of activated churches is replaced.
 */
export const getActivatedTenantsSortedByName = createSelector(getActivatedTenants, tenants =>
  [...tenants].sort(byName),
);

/**
 * Null means that no church is active, while an active church without categories gives an empty
 * list. Positions ascend, so 2 and 1 come out as 1 and 2. The copy keeps the church's own array as
 * it is.
 */
export const getActiveTenantPushCategories = createSelector(
  getActiveTenant,
  tenant => tenant && [...(tenant.pushCategories ?? [])].sort((one, other) => one.position - other.position),
);

/**
 * Builds on the sorted list, so both parts stay in order of position. Both filters use the same
 * test, one of them negated, so a category lands in exactly one part. Without an active church
 * both are empty.
 */
export const getTenantPushCategoriesBySubscription = createSelector(
  getActiveTenantPushCategories,
  categories => {
    // `Boolean` makes a missing flag count as false, so such a category is optional.
    const isDefault = ({ default_subscription }: TenantPushCategory) => Boolean(default_subscription);
    return {
      defaultSubscriptions: (categories ?? []).filter(isDefault),
      optional: (categories ?? []).filter(category => !isDefault(category)),
    };
  },
);
