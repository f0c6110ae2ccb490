import { useMemo, useRef } from 'react';
import { useModuleExecute } from '@/hmt/core/entities/useModuleExecute';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import { UnloadedScreen } from '@/hmt/kit/gate/UnloadedScreen';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { useLeaveWhenDone, useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { ManageNeedForm } from './ManageNeedForm';
import type { NeedFormValues } from './needForm';
import { needItemModule, needModule } from './needModules';
import { createSavedNeed, type SavedNeed, updateNeed } from './saveNeed';

/** Undefined until the need and its items are stored. */
function useInitialValues(needId: number): NeedFormValues | undefined {
  const need = useModuleSelector(needModule.entitySelector(needId));
  const storedItems = useModuleSelector(needItemModule.rawEntitiesSelector);
  return useMemo(() => {
    if (!need?.items) return undefined;
    const { name, description, isPublic, coordinator } = need;
    const items = need.items.flatMap(id => {
      const item = storedItems?.[id];
      return item ? { id, name: item.name, date: item.date, assigneeId: item.assignee } : [];
    });
    return { name, description, isPublic, coordinatorId: coordinator ?? 0, items };
  }, [need, storedItems]);
}

export function EditGroupNeedScreen() {
  const needId = useNavigationParam('needId', 0);
  const [meta, load] = useModuleExecute(needModule.getNeed, { id: needId }, false);
  const need = useModuleSelector(needModule.entitySelector(needId));
  const initialData = useInitialValues(needId);
  const dispatch = useModuleDispatch();
  const saved = useRef<SavedNeed>(undefined);
  const [save] = useSubmit(
    (values: NeedFormValues, initialValues: NeedFormValues) => {
      saved.current ??= createSavedNeed(initialValues);
      return dispatch(updateNeed, needId, values, saved.current);
    },
    {
      onSuccess: useLeaveWhenDone(),
    },
  );
  if (!need || !initialData) {
    return <UnloadedScreen onRetry={() => void load()} status={meta.status} title="Edit Need" />;
  }
  return <ManageNeedForm groupId={need.groupId} initialData={initialData} needId={needId} onSave={save} />;
}
