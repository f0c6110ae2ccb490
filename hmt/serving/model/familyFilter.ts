// Which members of the user's family the serving lists show. It lasts until the stack is opened anew.
import { combineReducers, createAction, createReducer, createSelector } from '@reduxjs/toolkit';
import {
  currentUserFamilyIdSelector,
  currentUserFamilySelector,
  currentUserIdSelector,
} from '@/hmt/core/records/currentUser';
import { familyModule } from '@/hmt/core/records/familyModule';
import { createChecklist, getSelectedChecklistIds } from '@/hmt/core/store/checklist';
import type { Checklist } from '@/hmt/core/store/ducks';
import type { ModuleState, ModuleThunk } from '@/hmt/core/store/state';
import { memoizeByKey } from '@/lib/memoizeByKey';

declare module '@/hmt/core/store/state' {
  interface ModuleState {
    serving: { familyFilter: FamilyFilterState };
  }
}

/** By the person's id. Who is missing isn't selected. */
export type FamilyFilterState = Checklist;

export const initialFamilyFilterState: FamilyFilterState = {};

export const familyFilterActions = {
  /** Replaces the whole filter. */
  reset: createAction('@@serving/familyFilter/reset', (filter = initialFamilyFilterState) => ({
    payload: filter,
  })),
  toggleId: createAction<number>('@@serving/familyFilter/toggleId'),
};

export const familyFilterReducer = createReducer(initialFamilyFilterState, ({ addCase }) => {
  addCase(familyFilterActions.reset, (_, { payload }) => payload);
  addCase(familyFilterActions.toggleId, (filter, { payload: id }) => ({ ...filter, [id]: !filter[id] }));
});

export const servingReducer = combineReducers({ familyFilter: familyFilterReducer });

const getFamilyFilter = (state: ModuleState): FamilyFilterState => state.serving.familyFilter;

const getSelectedIds = (state: ModuleState): number[] => getSelectedChecklistIds(getFamilyFilter(state));

const isOnlyIdSelected = memoizeByKey((id: number) => (state: ModuleState): boolean => {
  const selected = getSelectedIds(state);
  return selected.length === 1 && selected[0] === id;
});

export const familyFilterSelectors = {
  getFamilyFilter,
  getSelectedIds,
  isIdSelected: memoizeByKey(
    (id: number) =>
      (state: ModuleState): boolean =>
        getFamilyFilter(state)[id] ?? false,
  ),
  isOnlyIdSelected,
  /** Empty while the family isn't loaded, so use `loadFamilyLists` for requests. */
  getExcludedIds: createSelector([currentUserFamilySelector, getFamilyFilter], (family, filter) =>
    (family?.members ?? []).filter(id => !filter[id]),
  ),
  /** Whether others than the user alone are shown, so that each row must say whose it is. */
  hasFamilyFilter: (state: ModuleState): boolean =>
    getSelectedIds(state).length > 0 && !isOnlyIdSelected(currentUserIdSelector(state))(state),
};

export const servingFamilySelectors = {
  /** The parameters of the family's lists. Without a family its id is 0, and they are those of the user alone. */
  getParams: createSelector(
    [currentUserFamilyIdSelector, currentUserIdSelector, familyFilterSelectors.getExcludedIds],
    (familyId, individualId, excludedIndividualIds) => ({
      familyId: familyId ?? 0,
      individualId,
      excludedIndividualIds,
    }),
  ),
};

/** Shows the user alone, and refreshes the family. `loadFamilyLists` loads one that is missing. */
export const initializeFamilyFilter = (): ModuleThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  dispatch(familyFilterActions.reset(createChecklist([currentUserIdSelector(state)])));
  const family = currentUserFamilySelector(state);
  if (family) await dispatch(familyModule.get.execute, { id: family.id });
};
