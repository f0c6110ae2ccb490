// Searches groups by the stored filters, or by the stored name.

import type { UnknownAction } from '@reduxjs/toolkit';
import { groupsAnalytics } from '@/hmt/core/analytics';
import type { SearchConstraint } from '@/hmt/core/apiTypes/records';
import { currentUserCampusIdSelector } from '@/hmt/core/records/currentUser';
import { useDebouncedBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleDispatch, useModuleStore } from '@/hmt/core/store/context';
import type { ModuleThunk } from '@/hmt/core/store/state';
import {
  buildGroupSearchDocument,
  GroupFilterName,
  GroupFilterType,
  getInitialGroupFilters,
  isFilterOn,
} from '@/hmt/groups/model/groupFilters';
import { groupFiltersActions, groupFiltersSelectors } from '@/hmt/groups/model/groupFiltersSlice';
import { individualGroupModule } from '@/hmt/groups/model/individualGroupModule';
import { runSearch } from '@/hmt/kit/search/runSearch';
import { emptySearchList } from '@/hmt/kit/search/useOnClearSearchList';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { newUuid } from '@/platform/uuid';

const sendSearchEvent = (searchId: string | undefined, source: string, state: string | undefined) =>
  groupsAnalytics.sendEvent('GroupSearchFiltered', searchId, {
    Source: source,
    ...(state !== undefined && { State: state }),
  });

const describe = ({ operator, value }: SearchConstraint) => JSON.stringify(value ?? operator === 'is_set');

/** By all filters but the name. */
export const individualGroupSearch =
  (page?: number): ModuleThunk<void> =>
  (dispatch, getState) => {
    const filters = groupFiltersSelectors.getFilters(getState());
    const document = buildGroupSearchDocument(
      filters.filter(({ name }) => name !== GroupFilterName.SearchTerm),
    );
    void dispatch(runSearch, individualGroupModule.search, document, page);
    const searchId = newUuid();
    for (const condition of document.filters.conditions) {
      if ('id' in condition) sendSearchEvent(searchId, condition.id, describe(condition));
    }
  };

const MIN_TERM_LENGTH = 2;

const individualGroupSearchByName =
  (page?: number): ModuleThunk<void> =>
  (dispatch, getState) => {
    const filter = groupFiltersSelectors.getFilter(GroupFilterName.SearchTerm)(getState());
    const name = filter.type === GroupFilterType.Text ? filter.value : '';
    if (name.length < MIN_TERM_LENGTH) return;
    sendSearchEvent(undefined, GroupFilterName.SearchTerm, name);
    void dispatch(runSearch, individualGroupModule.searchByName, { name }, page);
  };

/** After several quick changes, only the last starts a search. */
export const usePerformIndividualGroupSearch = () => useDebouncedBoundAction(individualGroupSearch);

export const usePerformIndividualGroupSearchByName = () =>
  useDebouncedBoundAction(individualGroupSearchByName);

/** Returns a function that changes the filters and searches anew. What the old ones have found goes at once. */
export function useChangeGroupFilters(): (change: UnknownAction) => void {
  const dispatch = useModuleDispatch();
  const search = usePerformIndividualGroupSearch();
  return useStableCallback(change => {
    dispatch(change);
    dispatch(individualGroupModule.search.actions.setProperties(emptySearchList));
    search();
  });
}

/** Returns a callback that starts the search anew, in the user's campus. */
export function useInitializeIndividualGroupFilters(): () => void {
  const { getState } = useModuleStore();
  const changeFilters = useChangeGroupFilters();
  return useStableCallback(() => {
    const campusId = currentUserCampusIdSelector(getState());
    changeFilters(groupFiltersActions.setFilters(getInitialGroupFilters(campusId)));
  });
}

/** Returns a press handler that sets a yes/no filter, or unsets it. */
export function useToggleGroupBooleanFilter(filterName: GroupFilterName): () => void {
  const { getState } = useModuleStore();
  const changeFilters = useChangeGroupFilters();
  return useStableCallback(() => {
    const filter = groupFiltersSelectors.getFilter(filterName)(getState());
    const isSet = isFilterOn(filter);
    changeFilters(groupFiltersActions.setBooleanFilter({ filterName, value: isSet ? undefined : true }));
  });
}
