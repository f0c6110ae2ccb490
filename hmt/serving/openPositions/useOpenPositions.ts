// The positions that the family members in the filter can take.
import { useEffect, useMemo, useRef } from 'react';
import type { OpenEventPosition } from '@/hmt/core/apiTypes/servingRecords';
import { useScreenFocus } from '@/hmt/core/entities/screenFocus';
import { ApiStatus } from '@/hmt/core/entities/status';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleSelector } from '@/hmt/core/store/context';
import type { ModuleThunk } from '@/hmt/core/store/state';
import type { ListMeta } from '@/hmt/kit/lists/listMeta';
import { servingFamilySelectors } from '@/hmt/serving/model/familyFilter';
import { createFamilySelector, loadFamilyLists } from '@/hmt/serving/model/familyLists';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { servingOpenPositionModule } from './servingOpenPositionModule';

const { getFamilyOpenPositions } = servingOpenPositionModule;
const shownList = [getFamilyOpenPositions];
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
  const meta = useModuleSelector(getFamilyOpenPositions.metaSelector(params));
  const loaded = useModuleSelector(getLoaded);
  const positions = useMemo(() => loaded.filter(({ alerts }) => !alerts?.length), [loaded]);

  const getData = useBoundAction(loadOpenPositions);
  const { status, paging } = meta;
  useScreenFocus(useStableCallback(() => getData()));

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
