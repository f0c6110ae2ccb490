// The server's codes of groups.
import type { ValueOf } from './enumeration';

/** A person's standing in a group. */
export const IndividualGroupStatus = {
  Requesting: 'REQUESTING',
  Invited: 'INVITED',
  Member: 'MEMBER',
  Leader: 'LEADER',
  MainLeader: 'MAIN_LEADER',
  Director: 'DIRECTOR',
  Coach: 'COACH',
} as const;
export type IndividualGroupStatus = ValueOf<typeof IndividualGroupStatus>;

export const GroupMembershipType = {
  OpenToAll: 'OPEN_TO_ALL',
  RequestRequired: 'REQUEST_REQUIRED',
} as const;
export type GroupMembershipType = ValueOf<typeof GroupMembershipType>;

/** What the groups that a person administers are searched for. */
export const GroupAdminSearchAction = {
  EditEvent: 'EDIT_EVENT',
  CreateEvent: 'CREATE_EVENT',
} as const;
export type GroupAdminSearchAction = ValueOf<typeof GroupAdminSearchAction>;
