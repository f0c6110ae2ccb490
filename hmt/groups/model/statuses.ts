import { IndividualGroupStatus } from '@/hmt/core/apiTypes/groups';

type Status = IndividualGroupStatus | null | undefined;

const { Coach, Director, Invited, Leader, MainLeader, Requesting } = IndividualGroupStatus;

const isOneOf =
  (...statuses: Status[]) =>
  (status: Status): boolean =>
    statuses.includes(status);

/** Neither in the group nor out of it. */
export const isGroupStatusPending = isOneOf(Invited, Requesting);
/** A leader of any kind. */
export const isGroupLeader = isOneOf(Coach, Director, Leader, MainLeader);
