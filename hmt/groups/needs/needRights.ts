// Who may hand a need and its items to others. Choosing somebody takes the list of the group's members.
import { checkEntityAction } from '@/hmt/core/apiTypes/entityActions';
import { groupModule } from '@/hmt/core/records/groupModule';
import { useModuleSelector } from '@/hmt/core/store/context';
import { needItemModule, needModule } from './needModules';

function useCanChooseMember(groupId: number | undefined): boolean {
  const group = useModuleSelector(groupModule.entitySelector(groupId));
  return checkEntityAction(group, 'canViewGroupMemberList');
}

/** Always true for a new need. */
export function useCanChangeNeedCoordinator(needId: number | undefined): boolean {
  const need = useModuleSelector(needModule.entitySelector(needId));
  const canChooseMember = useCanChooseMember(need?.groupId);
  return !need || (canChooseMember && checkEntityAction(need, 'canReassignNeedCoordinator'));
}

export function useCanAssignNeedItem(itemId: number | string): boolean {
  const item = useModuleSelector(needItemModule.entitySelector(itemId));
  const need = useModuleSelector(needModule.entitySelector(item?.needId));
  const canChooseMember = useCanChooseMember(need?.groupId);
  return canChooseMember && checkEntityAction(item, 'canChangeAssignment');
}
