// What somebody is choosing among the public needs: the campus, and the items to sign up for. It lasts until the next
// start.
import { combineReducers, createSelector } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';
import { churchMetaSelectors } from '@/hmt/core/records/churchMeta';
import { currentUserCampusIdSelector } from '@/hmt/core/records/currentUser';
import { type Checklist, createChecklistDuck, createDuck } from '@/hmt/core/store/ducks';
import type { ModuleState } from '@/hmt/core/store/state';
import { needItemModule } from '@/hmt/groups/needs/needModules';
import { memoizeByKey } from '@/lib/memoizeByKey';
import { publicNeedModule } from './publicNeedModules';

declare module '@/hmt/core/store/state' {
  interface ModuleState {
    publicNeeds: {
      /** 0 until one is chosen. */
      campus: number;
      /** By the item's id. */
      selectedItems: Checklist;
    };
  }
}

const [campusSelectors, publicNeedsCampusActions, campusReducer] = createDuck('publicNeeds/campus', 0);
const [checklistSelectors, selectedItemsActions, selectedItemsReducer] =
  createChecklistDuck('publicNeeds/selectedItems');

export { publicNeedsCampusActions, selectedItemsActions };

export const publicNeedsReducer = combineReducers({
  campus: campusReducer,
  selectedItems: selectedItemsReducer,
});

/** The chosen campus, or the user's, or the church's first one. Undefined while the campuses aren't loaded. */
function getCampus(state: ModuleState) {
  const campuses = churchMetaSelectors.getKey('campuses')(state);
  const campusId = campusSelectors.get(state) || currentUserCampusIdSelector(state);
  return campusId === 0 ? campuses[0] : campuses.find(({ id }) => id === campusId);
}

export const publicNeedsCampusSelectors = {
  ...campusSelectors,
  getCampus,
  getCampusId: (state: ModuleState): number => getCampus(state)?.id ?? 0,
};

const selectedIds = checklistSelectors.selectedIds as (state: ModuleState) => number[];

const needSelectedItemsCount = memoizeByKey((needId: number) =>
  createSelector(
    [publicNeedModule.entitySelector(needId), checklistSelectors.get],
    (need, checklist) => need?.items.filter(id => checklist[id]).length ?? 0,
  ),
);

export const selectedItemsSelectors = {
  ...checklistSelectors,
  selectedIds,
  needSelectedItemsCount,
  needHasSelectedItems: memoizeByKey(
    (needId: number) => (state: ModuleState) => needSelectedItemsCount(needId)(state) > 0,
  ),
  /** The earliest item first. */
  sortedNeedSelectedItemsIds: createSelector(
    [selectedIds, needItemModule.rawEntitiesSelector],
    (ids, items) => {
      const dateOf = (id: number) => items?.[id]?.date ?? '';
      return [...ids].sort((a, b) => dateOf(a).localeCompare(dateOf(b)));
    },
    { memoizeOptions: { resultEqualityCheck: shallowEqual } },
  ),
};
