import { useCallback } from 'react';
import { useScreenFocus } from '@/hmt/core/entities/screenFocus';
import type { ApiStatus } from '@/hmt/core/entities/status';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleSelector } from '@/hmt/core/store/context';
import { coalesceStatuses } from '@/hmt/kit/lists/listMeta';
import { getFamilyAssignmentsAndBlockouts } from '@/hmt/serving/actions';
import { initializeFamilyFilter, servingFamilySelectors } from '@/hmt/serving/model/familyFilter';
import { servingAssignmentModule } from '@/hmt/serving/model/servingAssignmentModule';
import { servingBlockoutDatesModule } from '@/hmt/serving/model/servingBlockoutDatesModule';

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
  const initialize = useBoundAction(initializeFamilyFilter);
  useScreenFocus(
    useCallback(
      async hasFocusedBefore => {
        if (!hasFocusedBefore) await initialize();
        void fetch();
      },
      [initialize, fetch],
    ),
  );
  return [coalesceStatuses(assignments.status, blockoutDates.status), fetch];
}
