// Registers the areas' slices with the module's store. Import it for its effect, before the store is needed.
import { combineReducers } from '@reduxjs/toolkit';
import { registerAreas } from '@/hmt/core/store/defaultStore';
import { groupCalendarIdsReducer } from '@/hmt/groups/model/groupCalendarIds';
import { groupFiltersReducer } from '@/hmt/groups/model/groupFiltersSlice';
import { publicNeedsReducer } from '@/hmt/groups/publicNeeds/publicNeedsState';

registerAreas({
  groups: combineReducers({ groupFilters: groupFiltersReducer }),
  groupCalendarIds: groupCalendarIdsReducer,
  publicNeeds: publicNeedsReducer,
});
