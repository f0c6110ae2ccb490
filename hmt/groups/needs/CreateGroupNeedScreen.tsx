import { useModuleDispatch } from '@/hmt/core/store/context';
import { GroupRoute } from '@/hmt/groups/routes';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import {
  useIsLastInStack,
  useLeaveWhenDone,
  useNavigation,
  useNavigationParam,
} from '@/hmt/kit/navigation/hooks';
import { ManageNeedForm } from './ManageNeedForm';
import { MAY_BE_SAVED, type NeedFormValues } from './needForm';
import { createNeed } from './needThunks';

export function CreateGroupNeedScreen() {
  const groupId = useNavigationParam('groupId', 0);
  const navigation = useNavigation();
  const isLastInStack = useIsLastInStack();
  const leave = useLeaveWhenDone();
  const dispatch = useModuleDispatch();
  const [save] = useSubmit((values: NeedFormValues) => dispatch(createNeed, { ...values, groupId }), {
    errorText: 'Error creating need',
    unansweredText: MAY_BE_SAVED,
    onSuccess({ data }) {
      if (!data) leave();
      // By then the user may have left the screen.
      else if (isLastInStack()) navigation.replace(GroupRoute.GroupNeed, { needId: data.id });
    },
  });
  return <ManageNeedForm groupId={groupId} onSave={save} />;
}
