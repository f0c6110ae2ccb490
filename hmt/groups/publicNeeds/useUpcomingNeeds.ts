import { useCallback } from 'react';
import { useScreenFocus } from '@/hmt/core/entities/screenFocus';
import type { ModuleMeta } from '@/hmt/core/entities/status';
import { useCurrentUserId } from '@/hmt/core/records/currentUser';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import { individualPublicNeedModule } from './publicNeedModules';

const { execute, metaSelector } = individualPublicNeedModule.getIndividualPublicNeeds;

/** The needs that the user has signed up for, loaded whenever the screen gets the focus. A visitor has none. */
export function useUpcomingNeeds(): [meta: ModuleMeta, load: (page?: number) => void] {
  const id = useCurrentUserId();
  const dispatch = useModuleDispatch();
  const load = useCallback(
    (page?: number) => {
      if (id) void dispatch(execute, { id, page });
    },
    [dispatch, id],
  );
  useScreenFocus(useCallback(() => load(), [load]));
  return [useModuleSelector(metaSelector({ id })), load];
}
