// The positions that the family members in the filter can take.
import { useEffect, useMemo, useRef, useState } from 'react';
import type { OpenEventPosition } from '@/hmt/core/apiTypes/servingRecords';
import { useScreenFocus } from '@/hmt/core/entities/screenFocus';
import { ApiStatus } from '@/hmt/core/entities/status';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleSelector, useModuleStore } from '@/hmt/core/store/context';
import type { ModuleThunk } from '@/hmt/core/store/state';
import type { ListMeta } from '@/hmt/kit/lists/listMeta';
import { familyFilterSelectors, servingFamilySelectors } from '@/hmt/serving/model/familyFilter';
import { createFamilySelector, loadFamilyLists } from '@/hmt/serving/model/familyLists';
import { latestOnly } from '@/lib/async/latestOnly';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { servingOpenPositionModule } from './servingOpenPositionModule';

const { getFamilyOpenPositions, refreshFamilyOpenPositions } = servingOpenPositionModule;
const shownList = [getFamilyOpenPositions];
const refreshedList = [refreshFamilyOpenPositions];
const getLoaded = createFamilySelector(getFamilyOpenPositions, ({ individualId }) => individualId);

/** Without a family the list is empty: there is no request for one person's. */
const loadOpenPositions =
  (page?: number): ModuleThunk<void> =>
  (dispatch, getState) => {
    const params = servingFamilySelectors.getParams(getState());
    if (params.familyId) void dispatch(loadFamilyLists<object>, shownList, { page });
    else dispatch(getFamilyOpenPositions.actions.setProperties({ status: ApiStatus.Success }, params));
  };

interface OpenPositions {
  positions: OpenEventPosition[];
  meta: ListMeta;
  getData(page?: number): void;
}

/** Leaves out positions with an alert, such as those on a day on which the person already serves. */
export function useOpenPositions(): OpenPositions {
  const params = useModuleSelector(servingFamilySelectors.getParams);
  const filter = useModuleSelector(familyFilterSelectors.getFamilyFilter);
  const meta = useModuleSelector(getFamilyOpenPositions.metaSelector(params));
  const loaded = useModuleSelector(getLoaded);
  const positions = useMemo(() => loaded.filter(({ alerts }) => !alerts?.length), [loaded]);

  const store = useModuleStore();
  const getData = useBoundAction(loadOpenPositions);
  const { status, paging } = meta;
  const loadedFilter = useRef(filter);
  const [begin] = useState(latestOnly);
  useScreenFocus(
    useStableCallback(async (hasFocusedBefore: boolean) => {
      const isLatest = begin();
      const isSameList = hasFocusedBefore && loadedFilter.current === filter;
      loadedFilter.current = filter;
      if (!isSameList || paging.page <= 1) return getData();
      // Positions may have been taken since, which gives others on their day an alert. The list changes once it is all
      // there, so that the user stays where they were.
      for (let page = 1; page <= paging.page; page++) {
        const hasSucceeded = await store.dispatch(loadFamilyLists<object>, refreshedList, { page });
        if (!hasSucceeded || !isLatest()) return;
      }
      const refreshed = refreshFamilyOpenPositions.metaSelector(params)(store.getState());
      const changes = { items: refreshed.items, paging: refreshed.paging };
      store.dispatch(getFamilyOpenPositions.actions.setProperties(changes, params));
    }),
  );

  const count = positions.length;
  const last = useRef({ page: 0, count: 0 });
  // The list only asks for more when its end comes into view, which a page without any rows doesn't change.
  useEffect(() => {
    if (status !== ApiStatus.Success) return;
    const { page, nextPage } = paging;
    const hasNewRows = count > 0 && (page <= last.current.page || count > last.current.count);
    last.current = { page, count };
    if (!hasNewRows && nextPage) getData(nextPage);
  }, [status, paging, count, getData]);

  const isSearching =
    count === 0 &&
    (status === ApiStatus.NotStarted ||
      status === ApiStatus.LoadingNext ||
      (status === ApiStatus.Success && paging.nextPage > 0));
  return {
    positions,
    getData,
    meta: useMemo(
      () => ({ ...meta, items: positions, status: isSearching ? ApiStatus.Loading : meta.status }),
      [meta, positions, isSearching],
    ),
  };
}
