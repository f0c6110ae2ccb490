// Requests for the serving lists of the user's family.
import { createSelector } from '@reduxjs/toolkit';
import { ApiStatus } from '@/hmt/core/entities/status';
import type { CallParams, KeyParams, ListEndpoint, Selector } from '@/hmt/core/entities/types';
import { currentUserFamilySelector } from '@/hmt/core/records/currentUser';
import { familyModule } from '@/hmt/core/records/familyModule';
import type { ModuleState, ModuleThunk } from '@/hmt/core/store/state';
import { familyFilterSelectors, servingFamilySelectors } from './familyFilter';

export interface FamilyParams {
  /** 0 without a family. */
  familyId: number;
  /** The user's. */
  individualId: number;
  excludedIndividualIds: number[];
}

/**
 * Gives the ids of the user's family and of the members that the filter leaves out. Undefined if the family can't be
 * loaded: without its members nobody would be left out, and others' assignments would look like the user's.
 */
export const loadFamilyParams =
  (): ModuleThunk<Promise<FamilyParams | undefined>> => async (dispatch, getState) => {
    const { familyId } = servingFamilySelectors.getParams(getState());
    const { resets } = getState().session;
    if (familyId && !currentUserFamilySelector(getState())) {
      const { error } = await dispatch(familyModule.get.execute, { id: familyId });
      if (error || getState().session.resets !== resets) return undefined;
    }
    return servingFamilySelectors.getParams(getState());
  };

/**
 * Selects a list's entries for the members whom the filter shows. After a change of the filter, the list is still that of
 * the last one until it has reloaded.
 */
export const createFamilySelector = <Entry>(
  list: { itemsSelector(params: KeyParams<FamilyParams>): Selector<Entry[]> },
  getPersonId: (entry: Entry) => number,
): Selector<Entry[]> =>
  createSelector(
    [
      (state: ModuleState) => list.itemsSelector(servingFamilySelectors.getParams(state))(state),
      familyFilterSelectors.getExcludedIds,
    ],
    (entries, excludedIds) => entries.filter(entry => !excludedIds.includes(getPersonId(entry))),
  );

/**
 * Runs list operations for the members whom the filter shows, and resolves to whether all succeeded. A family that
 * can't be loaded counts as a failure of the lists.
 */
export const loadFamilyLists =
  <Params extends object>(
    lists: readonly ListEndpoint<FamilyParams & Params>[],
    params: CallParams<Params>,
  ): ModuleThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const key = servingFamilySelectors.getParams(getState());
    const { resets } = getState().session;
    const setStatus = (status: ApiStatus) => {
      for (const { actions } of lists) {
        dispatch(actions.setProperties({ status }, key as KeyParams<FamilyParams & Params>));
      }
    };
    if (key.familyId && !currentUserFamilySelector(getState())) {
      setStatus(params.page ? ApiStatus.Refreshing : ApiStatus.Loading);
    }
    const family = await dispatch(loadFamilyParams);
    if (getState().session.resets !== resets) return false;
    if (!family) {
      setStatus(ApiStatus.Failure);
      return false;
    }
    const results = await Promise.all(
      lists.map(({ execute }) =>
        dispatch(execute, { ...params, ...family } as CallParams<FamilyParams & Params>),
      ),
    );
    return getState().session.resets === resets && results.every(({ error }) => !error);
  };
