// Who may do what with needs and their items.
import { action } from '@/server/hmt/actions';
import { groupActions } from '@/server/hmt/people/rights';
import { isLeaderOf } from '@/server/hmt/people/state';
import type { Viewing } from '@/server/hmt/route';
import { groupOf, type Item, isOpen, type Need, needsOf } from './state';

const isSeen = (viewing: Viewing, need: Need) =>
  groupActions(viewing, groupOf(viewing.church, need)).canViewNeeds.allowed;

export function needActions(viewing: Viewing, need: Need) {
  const { church, viewer } = viewing;
  const isLeader = isLeaderOf(groupOf(church, need), viewer);
  const canManage = action(isLeader || (isSeen(viewing, need) && need.coordinatorId === viewer?.id));
  return { canEdit: canManage, canDelete: canManage, canReassignNeedCoordinator: action(isLeader) };
}

/** Who signed up for a public need may be in no group, and gives back items all the same. */
export function itemActions(viewing: Viewing, item: Item) {
  const { church, viewer } = viewing;
  const need = needsOf(church).needs.find(item.needId);
  const { canEdit } = needActions(viewing, need);
  const isTaken = !isOpen(church, item);
  return {
    canAssignSelf: action(!isTaken && isSeen(viewing, need)),
    canChangeAssignment: canEdit,
    canRemoveAssignment: action(isTaken && (canEdit.allowed || item.assigneeId === viewer?.id)),
    canDelete: canEdit,
  };
}
