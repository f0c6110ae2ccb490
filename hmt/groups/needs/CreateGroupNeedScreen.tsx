import { useModuleDispatch } from '@/hmt/core/store/context';
import { GroupRoute } from '@/hmt/groups/routes';
import { useIsLastInStack, useNavigation, useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { ManageNeedForm } from './ManageNeedForm';
import type { NeedFormValues } from './needForm';
import { createNeed } from './needThunks';

export function CreateGroupNeedScreen() {
  const groupId = useNavigationParam('groupId', 0);
  const navigation = useNavigation();
  const isLastInStack = useIsLastInStack();
  const dispatch = useModuleDispatch();
  async function save(values: NeedFormValues) {
    const needId = await dispatch(createNeed, { ...values, groupId });
    if (needId === null) return false;
    // By then the user may have left the screen.
    if (isLastInStack()) navigation.replace(GroupRoute.GroupNeed, { needId });
    return true;
  }
  return <ManageNeedForm groupId={groupId} onSave={save} />;
}
