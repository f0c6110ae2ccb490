// The filters of the group search. They last until the search is opened again.
import { createSelector } from '@reduxjs/toolkit';
import { type ChurchMetaOption, churchMetaSelectors } from '@/hmt/core/records/churchMeta';
import { currentUserCampusIdSelector } from '@/hmt/core/records/currentUser';
import { customFieldModule } from '@/hmt/core/records/customFieldModule';
import type { ModuleState } from '@/hmt/core/store/state';
import { memoizeByKey } from '@/lib/memoizeByKey';
import {
  createGroupFilterSelectors,
  createGroupFiltersSlice,
  GroupFilterName,
  type GroupFiltersState,
} from './groupFilters';

declare module './groupsState' {
  interface GroupsState {
    groupFilters: GroupFiltersState;
  }
}

export const { actions: groupFiltersActions, reducer: groupFiltersReducer } =
  createGroupFiltersSlice('groups/groupFilters');

const { getKey } = churchMetaSelectors;

const none: ChurchMetaOption[] = [];

const optionSelectors: { [Name in GroupFilterName]?: (state: ModuleState) => ChurchMetaOption[] } = {
  [GroupFilterName.CampusId]: getKey('campuses'),
  [GroupFilterName.GroupType]: getKey('groupTypes'),
  [GroupFilterName.AreaOfTown]: getKey('groupAreas'),
  [GroupFilterName.DayOfWeek]: getKey('groupMeetDays'),
  [GroupFilterName.TimeOfDay]: getKey('groupMeetTimes'),
};

/** A custom field has its filter's name as id. */
const getCustomChoices = (name: GroupFilterName) =>
  createSelector([customFieldModule.entitySelector(name)], (field): ChurchMetaOption[] =>
    field ? field.choices.map(choice => ({ id: choice.id, label: choice.name })) : none,
  );

export const groupFiltersSelectors = {
  ...createGroupFilterSelectors({
    getState: state => state.groups.groupFilters,
    currentCampusIdSelector: currentUserCampusIdSelector,
    customFieldLabelSelector: name => state => customFieldModule.entitySelector(name)(state)?.label ?? '',
  }),
  getFilterOptions: memoizeByKey((name: GroupFilterName) => optionSelectors[name] ?? getCustomChoices(name)),
};
