// Selectors for the church search. Queries of one or two characters show no results.
import { createSelector } from 'reselect';
import type { RootState } from '@/app/core/store/state';
import { getTenant } from '@/app/tenant/tenant';

export const minQueryLength = 3;

export const getIsSearchScreenVisible = (state: RootState) => getTenant(state).isSearchScreenVisible;
export const getTenantSearchQuery = (state: RootState) => getTenant(state).searchQuery;
export const getTenantSearchCoordinates = (state: RootState) => getTenant(state).searchCoordinates;
export const getTenantSearchError = (state: RootState) => getTenant(state).searchError;
export const getTenantSearchResults = (state: RootState) => getTenant(state).searchResults;
export const getIsSearchInProgress = (state: RootState) => getTenant(state).isSearchInProgress;

const getQueryLength = (state: RootState) => getTenantSearchQuery(state).trim().length;

export const getTenantSearchListItems = createSelector(getTenantSearchResults, tenants =>
  tenants.map(tenant => ({ key: tenant.tenantId, tenant })),
);

export const getShowEmptySearchView = (state: RootState) => getQueryLength(state) === 0;

export const getShowSearchLoadingSpinner = (state: RootState) =>
  getQueryLength(state) >= minQueryLength && getIsSearchInProgress(state);

export const getShowNoSearchResults = (state: RootState) =>
  getQueryLength(state) >= minQueryLength &&
  !getIsSearchInProgress(state) &&
  getTenantSearchResults(state).length === 0;
