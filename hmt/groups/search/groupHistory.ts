// The groups that the user has looked at lately.
import { useMemo } from 'react';
import { joinRelationalId, splitRelationalId } from '@/hmt/core/entities/relationalId';
import { ApiStatus, type EntityId } from '@/hmt/core/entities/status';
import { useCurrentUserId } from '@/hmt/core/records/currentUser';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { viewHistoryActions, viewHistorySelectors } from '@/hmt/core/store/viewHistory';
import { individualGroupModule } from '@/hmt/groups/model/individualGroupModule';
import { GroupRoute } from '@/hmt/groups/routes';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { runtime } from '@/platform/runtime';

const HISTORY_KEY = 'individualGroups';

const getHistory = viewHistorySelectors.getKey(HISTORY_KEY);

/** A press handler that opens the group, and remembers that once the screen is there. */
export function useNavigateToIndividualGroup(id: EntityId): () => void {
  const open = useRoute(GroupRoute.Group, { id: String(id) });
  const dispatch = useModuleDispatch();
  return () => {
    void open();
    void runtime.afterInteractions().then(() => dispatch(viewHistoryActions.pushItem(HISTORY_KEY, id)));
  };
}

/**
 * The stored memberships of the groups, the latest first. What a visitor has opened counts as opened by the user who
 * then signs in.
 */
export function useIndividualGroupHistory() {
  const history = useModuleSelector(getHistory);
  const memberships = useModuleSelector(individualGroupModule.rawEntitiesSelector);
  const userId = useCurrentUserId();
  const { status } = useModuleSelector(individualGroupModule.getIndividualGroupHistory.metaSelector());
  const ids = useMemo(() => {
    const byGroup = new Map<number, EntityId>();
    for (const id of history) {
      const [individualId, groupId] = splitRelationalId(id, true) as [number, number];
      const ownId = joinRelationalId([individualId || userId, groupId]);
      const storedId = [ownId, id].find(it => memberships?.[it]);
      if (storedId && !byGroup.has(groupId)) byGroup.set(groupId, storedId);
    }
    return [...byGroup.values()];
  }, [history, memberships, userId]);
  return { ids, status };
}

export const getIndividualGroupHistory = (): ModuleThunk<Promise<void>> => async (dispatch, getState) => {
  const ids = getHistory(getState()).map(String);
  if (ids.length) await dispatch(individualGroupModule.getIndividualGroupHistory.execute, { ids });
};

/** After a start, and until a load has succeeded, the store knows only the ids. */
export const initializeIndividualGroupHistory =
  (): ModuleThunk<Promise<void>> => async (dispatch, getState) => {
    const { status } = individualGroupModule.getIndividualGroupHistory.metaSelector()(getState());
    const isMissing = status === ApiStatus.NotStarted || status === ApiStatus.Failure;
    if (isMissing) await dispatch(getIndividualGroupHistory);
  };
