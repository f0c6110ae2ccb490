import { useCallback } from 'react';
import { useScreenFocus } from '@/hmt/core/entities/screenFocus';
import { ApiStatus } from '@/hmt/core/entities/status';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleSelector } from '@/hmt/core/store/context';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { coalesceStatuses } from '@/hmt/kit/lists/listMeta';
import { getFamilyAssignmentsAndBlockouts } from '@/hmt/serving/actions';
import { initializeFamilyFilter, servingFamilySelectors } from '@/hmt/serving/model/familyFilter';
import { servingAssignmentModule } from '@/hmt/serving/model/servingAssignmentModule';
import { servingBlockoutDatesModule } from '@/hmt/serving/model/servingBlockoutDatesModule';

const startVisit = (): ModuleThunk<Promise<void>> => (dispatch, getState) => {
  // Until the family has come, the list is still that of the last visit's filter.
  const params = servingFamilySelectors.getParams(getState());
  const { actions } = servingAssignmentModule.getFamilyAssignments;
  dispatch(actions.setProperties({ status: ApiStatus.Loading }, params));
  return dispatch(initializeFamilyFilter);
};

/**
 * Loads the family's assignments and blockout dates whenever the screen gains focus. The first time, the filter starts
 * with the user alone. Gives the status of both lists, and a function that loads them again.
 */
export function useFetchCurrentFamilyServingList(): [ApiStatus, (page?: number) => Promise<boolean>] {
  const params = useModuleSelector(servingFamilySelectors.getParams);
  const assignments = useModuleSelector(servingAssignmentModule.getFamilyAssignments.metaSelector(params));
  const blockoutDates = useModuleSelector(
    servingBlockoutDatesModule.getFamilyBlockoutDates.metaSelector(params),
  );
  const fetch = useBoundAction(getFamilyAssignmentsAndBlockouts);
  const start = useBoundAction(startVisit);
  useScreenFocus(
    useCallback(
      async hasFocusedBefore => {
        if (!hasFocusedBefore) await start();
        void fetch();
      },
      [start, fetch],
    ),
  );
  return [coalesceStatuses(assignments.status, blockoutDates.status), fetch];
}
