import './slices';
import type { ModuleInstance } from '@/hmt/core/host/contexts';
import { IndividualGroupsScreen } from '@/hmt/groups/myGroups/IndividualGroupsScreen';
import { GroupRoute } from '@/hmt/groups/routes';
import { createStackNavigator } from '@/hmt/kit/navigation/createStackNavigator';
import { lazyScreen } from '@/hmt/kit/navigation/lazyScreen';
import { stackModalOptions } from '@/hmt/kit/navigation/routes';
import { ModuleErrorBoundary } from '@/hmt/kit/shell/ModuleErrorBoundary';
import { ModuleShell } from '@/hmt/kit/shell/ModuleShell';

const IndividualGroupSearchScreen = lazyScreen(
  async () => (await import('@/hmt/groups/search/IndividualGroupSearchScreen')).IndividualGroupSearchScreen,
);
const GroupDetailsScreen = lazyScreen(
  async () => (await import('@/hmt/groups/details/GroupDetailsScreen')).GroupDetailsScreen,
);
const GroupMembersScreen = lazyScreen(
  async () => (await import('@/hmt/groups/members/GroupMembersScreen')).GroupMembersScreen,
);
const GroupMessagesScreen = lazyScreen(
  async () => (await import('@/hmt/groups/messages/GroupMessagesScreen')).GroupMessagesScreen,
);
const GroupMessageDetailsScreen = lazyScreen(
  async () => (await import('@/hmt/groups/messages/GroupMessageDetailsScreen')).GroupMessageDetailsScreen,
);
const CreateGroupMessageScreen = lazyScreen(
  async () => (await import('@/hmt/groups/messages/CreateGroupMessageScreen')).CreateGroupMessageScreen,
);
const EditGroupMessageScreen = lazyScreen(
  async () => (await import('@/hmt/groups/messages/EditGroupMessageScreen')).EditGroupMessageScreen,
);
const MessageGroupLeadersScreen = lazyScreen(
  async () => (await import('@/hmt/groups/messages/MessageGroupLeadersScreen')).MessageGroupLeadersScreen,
);
const GroupNeedsScreen = lazyScreen(
  async () => (await import('@/hmt/groups/needs/GroupNeedsScreen')).GroupNeedsScreen,
);
const GroupNeedDetailsScreen = lazyScreen(
  async () => (await import('@/hmt/groups/needs/GroupNeedDetailsScreen')).GroupNeedDetailsScreen,
);
const CreateGroupNeedScreen = lazyScreen(
  async () => (await import('@/hmt/groups/needs/CreateGroupNeedScreen')).CreateGroupNeedScreen,
);
const EditGroupNeedScreen = lazyScreen(
  async () => (await import('@/hmt/groups/needs/EditGroupNeedScreen')).EditGroupNeedScreen,
);
const InformGroupNeedScreen = lazyScreen(
  async () => (await import('@/hmt/groups/needs/InformGroupNeedScreen')).InformGroupNeedScreen,
);
const GroupEventsScreen = lazyScreen(
  async () => (await import('@/hmt/events/calendar/GroupEventsScreen')).GroupEventsScreen,
);
const GroupEventOccurrencesScreen = lazyScreen(
  async () => (await import('@/hmt/events/calendar/GroupEventOccurrencesScreen')).GroupEventOccurrencesScreen,
);
const GroupEventDetailsScreen = lazyScreen(
  async () => (await import('@/hmt/events/details/GroupEventDetailsScreen')).GroupEventDetailsScreen,
);
const GroupEventRsvpScreen = lazyScreen(
  async () => (await import('@/hmt/events/details/GroupEventRsvpScreen')).GroupEventRsvpScreen,
);
const GroupEventGuestListScreen = lazyScreen(
  async () => (await import('@/hmt/events/guests/GroupEventGuestListScreen')).GroupEventGuestListScreen,
);
const GroupEventManageGuestsScreen = lazyScreen(
  async () => (await import('@/hmt/events/guests/GroupEventManageGuestsScreen')).GroupEventManageGuestsScreen,
);
const GroupEventSelectGuestsScreen = lazyScreen(
  async () => (await import('@/hmt/events/guests/GroupEventSelectGuestsScreen')).GroupEventSelectGuestsScreen,
);
const GroupEventSelectedGuestsScreen = lazyScreen(
  async () =>
    (await import('@/hmt/events/guests/GroupEventSelectedGuestsScreen')).GroupEventSelectedGuestsScreen,
);
const GroupAttendanceOccurrencesScreen = lazyScreen(
  async () =>
    (await import('@/hmt/events/attendance/GroupAttendanceOccurrencesScreen'))
      .GroupAttendanceOccurrencesScreen,
);
const ManageAttendanceScreen = lazyScreen(
  async () => (await import('@/hmt/events/attendance/ManageAttendanceScreen')).ManageAttendanceScreen,
);
const ManageAttendanceIndividualsScreen = lazyScreen(
  async () =>
    (await import('@/hmt/events/attendance/ManageAttendanceIndividualsScreen'))
      .ManageAttendanceIndividualsScreen,
);
const ManageAttendanceSelectedIndividualsScreen = lazyScreen(
  async () =>
    (await import('@/hmt/events/attendance/ManageAttendanceSelectedIndividualsScreen'))
      .ManageAttendanceSelectedIndividualsScreen,
);
const ManageAttendanceNotesScreen = lazyScreen(
  async () => (await import('@/hmt/events/attendance/textScreens')).ManageAttendanceNotesScreen,
);
const ManageAttendancePrayerRequestsScreen = lazyScreen(
  async () => (await import('@/hmt/events/attendance/textScreens')).ManageAttendancePrayerRequestsScreen,
);
const ManageEventScreen = lazyScreen(
  async () => (await import('@/hmt/events/manage/ManageEventScreen')).ManageEventScreen,
);

const GroupsNavigator = createStackNavigator([
  [GroupRoute.IndividualGroups, IndividualGroupsScreen],
  [GroupRoute.IndividualGroupSearch, IndividualGroupSearchScreen],
  [GroupRoute.Group, GroupDetailsScreen, stackModalOptions],
  [GroupRoute.GroupMembers, GroupMembersScreen],
  [GroupRoute.GroupMessages, GroupMessagesScreen],
  [GroupRoute.GroupMessage, GroupMessageDetailsScreen],
  [GroupRoute.CreateGroupMessage, CreateGroupMessageScreen, stackModalOptions],
  [GroupRoute.EditGroupMessage, EditGroupMessageScreen, stackModalOptions],
  [GroupRoute.GroupNeeds, GroupNeedsScreen],
  [GroupRoute.GroupNeed, GroupNeedDetailsScreen],
  [GroupRoute.CreateGroupNeed, CreateGroupNeedScreen, stackModalOptions],
  [GroupRoute.EditGroupNeed, EditGroupNeedScreen, stackModalOptions],
  [GroupRoute.InformGroupNeed, InformGroupNeedScreen, stackModalOptions],
  [GroupRoute.GroupEvents, GroupEventsScreen],
  [GroupRoute.GroupEvent, GroupEventDetailsScreen, stackModalOptions],
  [GroupRoute.GroupEventRsvp, GroupEventRsvpScreen, stackModalOptions],
  [GroupRoute.GroupEventGuestList, GroupEventGuestListScreen],
  [GroupRoute.EventOccurrences, GroupEventOccurrencesScreen],
  [GroupRoute.GroupEventManageGuests, GroupEventManageGuestsScreen],
  [GroupRoute.GroupEventSelectGuests, GroupEventSelectGuestsScreen],
  [GroupRoute.GroupEventSelectedGuests, GroupEventSelectedGuestsScreen],
  [GroupRoute.MessageGroupLeaders, MessageGroupLeadersScreen],
  [GroupRoute.GroupAttendanceOccurrences, GroupAttendanceOccurrencesScreen],
  [GroupRoute.ManageAttendance, ManageAttendanceScreen, stackModalOptions],
  [GroupRoute.ManageAttendanceIndividuals, ManageAttendanceIndividualsScreen],
  [GroupRoute.ManageAttendanceSelectedIndividuals, ManageAttendanceSelectedIndividualsScreen],
  [GroupRoute.ManageAttendanceNotes, ManageAttendanceNotesScreen],
  [GroupRoute.ManageAttendancePrayerRequests, ManageAttendancePrayerRequestsScreen],
  [GroupRoute.ManageEvent, ManageEventScreen, stackModalOptions, { gestureEnabled: false }],
]);

export const Groups = (instance: ModuleInstance) => (
  <ModuleErrorBoundary module="groups">
    <ModuleShell {...instance}>
      <GroupsNavigator />
    </ModuleShell>
  </ModuleErrorBoundary>
);
