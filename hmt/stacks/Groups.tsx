import './slices';
import type { ModuleInstance } from '@/hmt/core/host/contexts';
import { IndividualGroupsScreen } from '@/hmt/groups/myGroups/IndividualGroupsScreen';
import { GroupRoute } from '@/hmt/groups/routes';
import { createStackNavigator } from '@/hmt/kit/navigation/createStackNavigator';
import { lazyScreen } from '@/hmt/kit/navigation/lazyScreen';
import { stackModalOptions } from '@/hmt/kit/navigation/routes';
import { ModuleErrorBoundary } from '@/hmt/kit/shell/ModuleErrorBoundary';
import { ModuleShell } from '@/hmt/kit/shell/ModuleShell';
import { UnavailableScreen } from './UnavailableScreen';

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
  [GroupRoute.GroupEvents, UnavailableScreen],
  [GroupRoute.GroupEvent, UnavailableScreen, stackModalOptions],
  [GroupRoute.GroupEventRsvp, UnavailableScreen, stackModalOptions],
  [GroupRoute.GroupEventGuestList, UnavailableScreen],
  [GroupRoute.EventOccurrences, UnavailableScreen],
  [GroupRoute.GroupEventManageGuests, UnavailableScreen],
  [GroupRoute.GroupEventSelectGuests, UnavailableScreen],
  [GroupRoute.GroupEventSelectedGuests, UnavailableScreen],
  [GroupRoute.MessageGroupLeaders, MessageGroupLeadersScreen],
  [GroupRoute.GroupAttendanceOccurrences, UnavailableScreen],
  [GroupRoute.ManageAttendance, UnavailableScreen, stackModalOptions],
  [GroupRoute.ManageAttendanceIndividuals, UnavailableScreen],
  [GroupRoute.ManageAttendanceSelectedIndividuals, UnavailableScreen],
  [GroupRoute.ManageAttendanceNotes, UnavailableScreen],
  [GroupRoute.ManageAttendancePrayerRequests, UnavailableScreen],
  [GroupRoute.ManageEvent, UnavailableScreen, stackModalOptions, { gestureEnabled: false }],
]);

export const Groups = (instance: ModuleInstance) => (
  <ModuleErrorBoundary module="groups">
    <ModuleShell {...instance}>
      <GroupsNavigator />
    </ModuleShell>
  </ModuleErrorBoundary>
);
