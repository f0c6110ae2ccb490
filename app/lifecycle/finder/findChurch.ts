// Thunks that find a church by keyword or name, or start adding another. The result can then be connected to.

import { getNetworkStatus } from '@/app/core/store/global';
import type { RootState, Thunk } from '@/app/core/store/state';
import { manageCampus, restoreCampusBeforeAdding } from '@/app/lifecycle/church/campusActions';
import { foundChurch, isLookingForChurch, showChurch, storedChurch } from '@/app/lifecycle/church/church';
import { onboardingAnalytics } from '@/app/lifecycle/church/onboardingAnalytics';
import { withChurchChangeLock } from '@/app/lifecycle/switching/churchChangeLock';
import { TenantService } from '@/app/services/mobile/tenants';
import type { Campus } from '@/app/storage/content/rows';
import { getSelectedCampusUuid } from '@/app/tenant/campus';
import type { Tenant } from '@/app/tenant/record';
import {
  type Coordinates,
  clearTenant,
  getActiveTenant,
  getCampusBeforeAdding,
  getIsSwitchingTenant,
  getIsValidatingKeyword,
  hideSearchScreen,
  searchTenantFailure,
  searchTenantRequest,
  searchTenantSuccess,
  selectTenantSearchResult,
  setCampusBeforeAdding,
  setSearchQuery,
  setupTenantSelection,
  showSearchScreen,
  validateKeywordFailure,
  validateKeywordRequest,
  validateKeywordSuccess,
} from '@/app/tenant/tenant';
import { latestOnly } from '@/lib/async/latestOnly';
import { ChainedError } from '@/lib/errors/chainedError';
import {
  getIsSearchInProgress,
  getTenantSearchCoordinates,
  getTenantSearchQuery,
  getTenantSearchResults,
  minQueryLength,
} from './search/searchSelectors';

/** A search starts when the user has typed nothing for so long. */
const pauseInTyping = 400;
let pause: ReturnType<typeof setTimeout> | undefined;

const beginCheck = latestOnly();
const beginSearch = latestOnly();

function endSearches(): void {
  clearTimeout(pause);
  beginSearch();
}

/** The user has gone on without waiting for an answer: none counts any more, and no spinner waits for one. */
export const stopLooking = (): Thunk<void> => (dispatch, getState) => {
  endSearches();
  beginCheck();
  const givenUp = { message: 'Given up' };
  if (getIsValidatingKeyword(getState())) dispatch(validateKeywordFailure(givenUp));
  if (getIsSearchInProgress(getState())) dispatch(searchTenantFailure(givenUp));
};

/** The user reads the reason, so it is never in the engine's own words. */
function reasonOf(error: unknown, state: RootState): string {
  if (error instanceof ChainedError) return error.message;
  return getNetworkStatus(state) ? '' : 'No internet connection';
}

export const enterKeyword =
  (keyword: string): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isLatest = beginCheck();
    const isWanted = () => isLatest() && isLookingForChurch(getState());
    dispatch(validateKeywordRequest());
    const start = Date.now();
    try {
      const church = await new TenantService().validateKeyword(keyword);
      if (!isWanted()) return;
      dispatch(unselectCampus());
      dispatch(foundChurch(church, validateKeywordSuccess(church)));
      dispatch(stopLooking());
      onboardingAnalytics.keywordSucceeded(church.tenantId, keyword, Date.now() - start);
    } catch (error) {
      if (!isWanted()) return;
      dispatch(validateKeywordFailure(new Error(reasonOf(error, getState()))));
      onboardingAnalytics.keywordFailed(keyword);
    }
  };

/** Takes each text while it is typed. */
export const searchTenant =
  (text: string): Thunk<void> =>
  (dispatch, getState) => {
    const previous = getTenantSearchQuery(getState()).trim();
    const query = text.trim();
    dispatch(setSearchQuery(text));
    if (query === previous) return;
    endSearches();
    const coordinates = getTenantSearchCoordinates(getState());
    pause = setTimeout(() => dispatch(runTenantSearch(query, coordinates)), pauseInTyping);
  };

const runTenantSearch =
  (query: string, coordinates: Coordinates | null): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isLatest = beginSearch();
    const isWanted = () => isLatest() && isLookingForChurch(getState());
    dispatch(searchTenantRequest());
    if (query.length < minQueryLength) {
      dispatch(searchTenantSuccess([]));
      return;
    }
    const start = Date.now();
    try {
      const churches = await new TenantService().searchTenant(query, coordinates);
      if (!isWanted()) return;
      dispatch(unselectCampus());
      dispatch(searchTenantSuccess(churches));
      onboardingAnalytics.searchQueryEntered(query, Date.now() - start, coordinates, churches.length);
    } catch (error) {
      if (isWanted()) dispatch(searchTenantFailure(new Error(reasonOf(error, getState()))));
    }
  };

/** Searches for the same text once more. */
export const repeatSearch = (): Thunk<void> => (dispatch, getState) => {
  const text = getTenantSearchQuery(getState());
  dispatch(setSearchQuery(''));
  dispatch(searchTenant(text));
};

export const clearSearchQuery = (): Thunk<void> => dispatch => {
  endSearches();
  dispatch(setSearchQuery(''));
  dispatch(searchTenantSuccess([]));
};

export const startSearchScreen = (): Thunk<void> => dispatch => {
  dispatch(showSearchScreen());
  onboardingAnalytics.showSearchScreen();
};

export const cancelSearchScreen = (): Thunk<void> => dispatch => {
  endSearches();
  dispatch(hideSearchScreen());
  onboardingAnalytics.hideSearchScreen();
};

export const selectTenantFromSearchResult =
  (church: Tenant): Thunk<void> =>
  (dispatch, getState) => {
    dispatch(stopLooking());
    if (!dispatch(foundChurch(church, selectTenantSearchResult(church)))) return;
    const position = getTenantSearchResults(getState()).findIndex(
      ({ tenantId }) => tenantId === church.tenantId,
    );
    onboardingAnalytics.searchResultSelected(church.tenantId, getTenantSearchQuery(getState()), position);
  };

/** The finder comes over the church that is shown. */
export const startAppendingTenant = (): Thunk<void> => (dispatch, getState) => {
  const tenantId = getActiveTenant(getState())?.tenantId;
  // A second press finds no active church, and must keep what the first one remembered.
  const before = tenantId
    ? { tenantId, uuid: getSelectedCampusUuid(getState()) }
    : getCampusBeforeAdding(getState());
  dispatch(stopLooking());
  dispatch(setupTenantSelection());
  dispatch(setCampusBeforeAdding(before));
  onboardingAnalytics.appendingTenantStarted();
};

/** Brings back the church that was shown before. Does nothing when none is being added, or when one connects. */
export const cancelAppendingTenant = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  await withChurchChangeLock(async () => {
    if (!getIsSwitchingTenant(getState())) return false;
    dispatch(stopLooking());
    const church = await dispatch(storedChurch());
    dispatch(restoreCampusBeforeAdding());
    if (church) await dispatch(showChurch(church, false));
    else dispatch(clearTenant());
    onboardingAnalytics.appendingTenantCancelled();
    return true;
  });
};

/** For the church that was found. Without a campus, the choice is forgotten. */
export const selectCampus =
  (campus: Campus | null): Thunk<void> =>
  (dispatch, getState) => {
    if (campus) dispatch(manageCampus(campus.uuid));
    else if (getSelectedCampusUuid(getState())) dispatch(manageCampus(null));
  };

const unselectCampus = () => selectCampus(null);
