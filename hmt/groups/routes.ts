// The routes of the groups stack. Screens open one another through these names.
import type { ModuleRouteName } from '@/hmt/kit/navigation/routes';

/** Six routes have another name than their member. */
export const GroupRoute = {
  IndividualGroups: 'IndividualGroups',
  IndividualGroupSearch: 'IndividualGroupsSearch',
  Group: 'GroupDetails',
  GroupMembers: 'GroupMembers',
  GroupMessages: 'GroupMessages',
  GroupMessage: 'GroupMessageDetails',
  CreateGroupMessage: 'CreateGroupMessage',
  EditGroupMessage: 'EditGroupMessage',
  GroupNeeds: 'GroupNeeds',
  GroupNeed: 'GroupNeedDetails',
  CreateGroupNeed: 'CreateGroupNeed',
  EditGroupNeed: 'EditGroupNeed',
  InformGroupNeed: 'InformGroupNeed',
  GroupEvents: 'GroupEvents',
  GroupEvent: 'GroupEventDetails',
  GroupEventRsvp: 'GroupEventRsvp',
  GroupEventGuestList: 'GroupEventGuestList',
  EventOccurrences: 'GroupEventOccurrences',
  GroupEventManageGuests: 'GroupEventManageGuests',
  GroupEventSelectGuests: 'GroupEventSelectGuests',
  GroupEventSelectedGuests: 'GroupEventSelectedGuests',
  MessageGroupLeaders: 'MessageGroupLeaders',
  GroupAttendanceOccurrences: 'GroupAttendanceOccurrences',
  ManageAttendance: 'ManageAttendance',
  ManageAttendanceIndividuals: 'ManageAttendanceIndividuals',
  ManageAttendanceSelectedIndividuals: 'ManageAttendanceSelectedIndividuals',
  ManageAttendanceNotes: 'ManageAttendanceNotes',
  ManageAttendancePrayerRequests: 'ManageAttendancePrayerRequests',
  ManageEvent: 'ManageEvent',
} as const satisfies Record<string, ModuleRouteName>;

interface OfGroup {
  groupId: number;
}

interface OfMessage {
  messageId: number;
}

interface OfNeed {
  needId: number;
}

interface OfEvent {
  eventId: number;
}

interface OfOccurrence extends OfEvent {
  /** As `formatEventOccurrence` gives it. */
  occurrence: string;
}

/** Makes the list of members a picker, which returns to the screen that opened it. */
export interface PickIndividualOptions {
  /** The route of the screen that opened it. */
  route: ModuleRouteName;
  /** The param of that route which receives the person's id. */
  param: string;
  /** Who has been picked before. */
  currentlySelectedId?: number | null;
}

declare module '@/hmt/kit/navigation/routes' {
  interface ModuleRoutes {
    IndividualGroups: undefined;
    IndividualGroupsSearch: undefined;
    /** The id of a membership, "individualId:groupId". */
    GroupDetails: { id: string };
    GroupMembers: OfGroup & {
      title?: string;
      /** Nothing can be changed, as in a picker. */
      readOnly?: boolean;
      onIndividualSelectedOptions?: PickIndividualOptions;
    };
    GroupMessages: OfGroup;
    GroupMessageDetails: OfMessage;
    CreateGroupMessage: OfGroup;
    EditGroupMessage: OfMessage & { shouldReplaceRoute?: boolean };
    GroupNeeds: OfGroup;
    GroupNeedDetails: OfNeed;
    CreateGroupNeed: OfGroup;
    EditGroupNeed: OfNeed;
    InformGroupNeed: OfNeed;
    GroupEvents: OfGroup;
    GroupEventDetails: OfOccurrence;
    GroupEventRsvp: OfEvent & { status?: string };
    GroupEventGuestList: OfEvent;
    GroupEventOccurrences: OfEvent;
    GroupEventManageGuests: OfEvent;
    GroupEventSelectGuests: OfEvent;
    GroupEventSelectedGuests: undefined;
    MessageGroupLeaders: OfGroup;
    GroupAttendanceOccurrences: OfGroup;
    /** The id of an occurrence's attendance record. */
    ManageAttendance: { id: string };
    ManageAttendanceIndividuals: { attendanceEventId: string };
    ManageAttendanceSelectedIndividuals: undefined;
    ManageAttendanceNotes: undefined;
    ManageAttendancePrayerRequests: undefined;
    /** With a `groupId` it creates an event, otherwise it edits one. */
    ManageEvent: OfGroup | OfOccurrence;
  }
}
