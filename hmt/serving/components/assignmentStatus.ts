// How the state of an assignment is told, in texts and colors.
import { checkEntityActionFactory, getEntityActionReasons } from '@/hmt/core/apiTypes/entityActions';
import { AssignmentStatus } from '@/hmt/core/apiTypes/serving';
import type { AssignmentState, ServingAssignment } from '@/hmt/core/apiTypes/servingRecords';
import { Color } from '@/hmt/core/host/colors';
import { parseISOString } from '@/hmt/kit/format/dates';
import { getNow } from '@/hmt/kit/format/now';
import type { IconName } from '@/hmt/kit/primitives/KitIcon';

type WithActions = Partial<Pick<AssignmentState, 'actions'>>;
export type ShownState = WithActions & Pick<AssignmentState, 'status' | 'assignmentSwapId'>;

const hasReason = (reason: string) => (assignment: WithActions) =>
  getEntityActionReasons(assignment, 'canFindReplacement').includes(reason);

export const assignmentCanFindReplacement: (assignment: WithActions) => boolean =
  checkEntityActionFactory('canFindReplacement');
export const assignmentHasPendingReplacement = hasReason('HAS_ACTIVE_REPLACEMENT_REQUEST');
export const assignmentHasPendingSwap = hasReason('HAS_ACTIVE_SWAP_REQUEST');

/** Whether the last of its events has ended. Then it can't be answered any more. */
export const isAssignmentOver = ({
  event,
  associatedEvents = [],
}: Pick<ServingAssignment, 'event' | 'associatedEvents'>): boolean =>
  [event, ...associatedEvents].every(({ end }) => parseISOString(end) <= getNow());

/** Empty for somebody who has checked in. */
export function useServingAssignmentStatusLabel(assignment: ShownState): string {
  switch (assignment.status) {
    case AssignmentStatus.Accepted:
      return 'Accepted';
    case AssignmentStatus.Declined:
      return 'Declined';
    case AssignmentStatus.Pending:
      if (assignment.assignmentSwapId) return 'Swap Request';
      if (assignmentHasPendingReplacement(assignment)) return 'Replacement Pending';
      return assignmentHasPendingSwap(assignment) ? 'Swap Pending' : 'Pending Request';
    default:
      return '';
  }
}

export interface StatusColors {
  icon: IconName;
  iconBg: Color;
  labelColor: Color;
  labelBg: Color;
}

const accepted: StatusColors = {
  icon: 'Check',
  iconBg: Color.greenDark300,
  labelColor: Color.greenDark300,
  labelBg: Color.greenLight300,
};

const pending: StatusColors = {
  icon: 'Pending',
  iconBg: Color.yellow,
  labelColor: Color.yellowDark300,
  labelBg: Color.yellowLight300,
};

const offeredSwap: StatusColors = { ...pending, icon: 'Swap2' };

const declined: StatusColors = {
  icon: 'Close2',
  iconBg: Color.redDark300,
  labelColor: Color.redDark300,
  labelBg: Color.redLight300,
};

/** Undefined for a status that isn't shown. */
export function useServingAssignmentStatusColors({
  status,
  assignmentSwapId,
}: Pick<ShownState, 'status' | 'assignmentSwapId'>): StatusColors | undefined {
  switch (status) {
    case AssignmentStatus.Accepted:
    case AssignmentStatus.CheckedIn:
      return accepted;
    case AssignmentStatus.Pending:
      return assignmentSwapId ? offeredSwap : pending;
    case AssignmentStatus.Declined:
      return declined;
    default:
      return undefined;
  }
}
