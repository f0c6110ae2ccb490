import { useState } from 'react';
import { ApiStatus } from '@/hmt/core/entities/status';
import { useFreshLoad } from '@/hmt/core/entities/useFreshLoad';
import { useModuleDispatch, useModuleSelector, useModuleStore } from '@/hmt/core/store/context';
import type { ModuleState } from '@/hmt/core/store/state';
import { UnloadedScreen } from '@/hmt/kit/gate/UnloadedScreen';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { useLeaveWhenDone, useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { ManageNeedForm } from './ManageNeedForm';
import type { NeedFormValues } from './needForm';
import { needItemModule, needModule } from './needModules';
import { createSavedNeed, updateNeed } from './saveNeed';

export function EditGroupNeedScreen() {
  const needId = useNavigationParam('needId', 0);
  const [status, load] = useFreshLoad(needModule.getNeed, { id: needId });
  const need = useModuleSelector(needModule.entitySelector(needId));
  // The form outlasts the need, which somebody may delete meanwhile.
  const [groupId, setGroupId] = useState<number>();
  if (need?.items && status === ApiStatus.Success && groupId === undefined) setGroupId(need.groupId);
  return groupId !== undefined ? (
    <EditForm groupId={groupId} needId={needId} />
  ) : (
    <UnloadedScreen onRetry={load} status={status} title="Edit Need" />
  );
}

function getFormValues(state: ModuleState, needId: number): NeedFormValues {
  const { name, description, isPublic, coordinator, items } = needModule.entitySelector(needId)(state)!;
  return {
    name,
    description,
    isPublic,
    coordinatorId: coordinator ?? 0,
    items: items.flatMap(id => {
      const item = needItemModule.entitySelector(id)(state);
      return item ? { id, name: item.name, date: item.date, assigneeId: item.assignee } : [];
    }),
  };
}

function EditForm({ needId, groupId }: { needId: number; groupId: number }) {
  const store = useModuleStore();
  // As the user saw the need, whatever the store gets to know meanwhile.
  const [initialData] = useState(() => getFormValues(store.getState(), needId));
  const [saved] = useState(() => createSavedNeed(initialData));
  const dispatch = useModuleDispatch();
  const [save] = useSubmit((values: NeedFormValues) => dispatch(updateNeed, needId, values, saved), {
    onSuccess: useLeaveWhenDone(),
  });
  return <ManageNeedForm groupId={groupId} initialData={initialData} needId={needId} onSave={save} />;
}
