// What the viewer may do with a record, as the server says in its `actions`.

export type EntityActionName =
  | 'canAddGroupMessage'
  | 'canAddRemoveMembers'
  | 'canAssignSelf'
  | 'canBecomeGroupLeader'
  | 'canChangeAssignment'
  | 'canChangeMembersStatus'
  | 'canCheckin'
  | 'canComment'
  | 'canCreateEvent'
  | 'canCreateNeeds'
  | 'canDelete'
  | 'canEdit'
  | 'canEditGroup'
  | 'canEditProfile'
  | 'canFindReplacement'
  | 'canJoinGroup'
  | 'canLeaveGroup'
  | 'canReassignNeedCoordinator'
  | 'canRemoveAssignment'
  | 'canTakeGroupAttendance'
  | 'canViewGroupCalendar'
  | 'canViewGroupMemberList'
  | 'canViewGroupMessages'
  | 'canViewNeeds'
  | 'canViewProfile';

export interface EntityAction {
  allowed?: boolean;
  /** Codes such as "HAS_ACTIVE_SWAP_REQUEST". */
  reasons?: string[];
}

export type EntityActions<Name extends EntityActionName = EntityActionName> = {
  [Key in Name]?: EntityAction;
};

type WithActions = { actions?: EntityActions | null } | null | undefined;

/** Whether the record's action is allowed; the fallback when the record doesn't say. */
export const checkEntityAction = (record: WithActions, action: EntityActionName, fallback = false): boolean =>
  record?.actions?.[action]?.allowed ?? fallback;

export const getEntityActionReasons = (record: WithActions, action: EntityActionName): string[] =>
  record?.actions?.[action]?.reasons ?? [];

export const checkEntityActionFactory =
  (action: EntityActionName, fallback = false) =>
  (record: WithActions): boolean =>
    checkEntityAction(record, action, fallback);
