// Registers the areas' slices with the module's store. Import it for its effect, before the store is needed.
import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { registerAreas } from '@/hmt/core/store/defaultStore';
import { attendanceReducer } from '@/hmt/events/attendance/attendanceSlice';
import { checkinReducer } from '@/hmt/events/checkin/checkinState';
import { eventGuestsReducer } from '@/hmt/events/guests/eventGuestsSlice';
import { groupCalendarIdsReducer } from '@/hmt/groups/model/groupCalendarIds';
import { groupFiltersReducer } from '@/hmt/groups/model/groupFiltersSlice';
import type { GroupsState } from '@/hmt/groups/model/groupsState';
import { publicNeedsReducer } from '@/hmt/groups/publicNeeds/publicNeedsState';
import { servingReducer } from '@/hmt/serving/model/familyFilter';

const groupsReducer: Reducer<GroupsState> = combineReducers({
  attendance: attendanceReducer,
  groupFilters: groupFiltersReducer,
  eventGuests: eventGuestsReducer,
});

registerAreas({
  checkin: checkinReducer,
  groups: groupsReducer,
  groupCalendarIds: groupCalendarIdsReducer,
  publicNeeds: publicNeedsReducer,
  serving: servingReducer,
});
