// Signs the user up for public needs, and gives back what they can't take after all.
import type { ApiResult } from '@/hmt/core/api/types';
import { getAllModulePages } from '@/hmt/core/entities/getAllModulePages';
import { currentUserIdSelector } from '@/hmt/core/records/currentUser';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { needItemModule } from '@/hmt/groups/needs/needModules';
import { individualPublicNeedModule, publicNeedModule } from './publicNeedModules';
import { selectedItemsActions } from './publicNeedsState';

interface SignUp {
  error?: unknown;
  /** The names of the items that others took first. */
  missed: string[];
}

/** On success nothing is selected any more. */
export const signUpForPublicNeeds =
  (needItemIds: number[]): ModuleThunk<Promise<SignUp>> =>
  async (dispatch, getState) => {
    const id = currentUserIdSelector(getState());
    const { execute } = individualPublicNeedModule.assignPublicNeedItems;
    const { data = [], error } = await dispatch(execute, { id, needItemIds });
    if (error) return { error, missed: [] };
    const granted = new Set(data.flatMap(({ items }) => items.map(item => item.id)));
    const missed = needItemIds
      .filter(itemId => !granted.has(itemId))
      .flatMap(itemId => needItemModule.entitySelector(itemId)(getState())?.name ?? []);
    dispatch(selectedItemsActions.reset());
    return { missed };
  };

/** The ids of all items that the user has by now. */
const readOwnItemIds = (): ModuleThunk<Promise<ApiResult<number[]>>> => async (dispatch, getState) => {
  const id = currentUserIdSelector(getState());
  const { data = [], error } = await dispatch(() =>
    getAllModulePages(individualPublicNeedModule.getIndividualPublicNeeds, { id }),
  );
  return error ? { error } : { data: data.flatMap(({ items }) => items.map(item => item.id)) };
};

/** For `useSubmit`. */
export const unassignPublicNeedItem =
  (needItemId: number, isIndividualPublicNeed = false): ModuleThunk<Promise<{ error?: unknown }>> =>
  async dispatch => {
    // Who manages the need would take the item from whoever has it by now.
    const { data: ownIds, error } = await dispatch(readOwnItemIds);
    if (error) return { error };
    const isOwn = ownIds?.includes(needItemId);
    if (isOwn) {
      const result = await dispatch(needItemModule.unassignNeedItem.execute, { needItemId });
      if (result.error) return result;
    }
    dispatch(forgetItem, needItemId, isIndividualPublicNeed);
    return isOwn ? {} : { error: 'You no longer have this item' };
  };

const forgetItem =
  (needItemId: number, isIndividualPublicNeed: boolean): ModuleThunk<void> =>
  (dispatch, getState) => {
    const needId = needItemModule.entitySelector(needItemId)(getState())?.needId;
    const module = isIndividualPublicNeed ? individualPublicNeedModule : publicNeedModule;
    const need = module.entitySelector(needId)(getState());
    if (!need) return;
    const items = need.items.filter(id => id !== needItemId);
    dispatch(module.mergeEntities, { ...need, items });
    if (items.length || !isIndividualPublicNeed) return;
    // The lists below this screen would show it without items.
    const { getIndividualPublicNeeds, assignPublicNeedItems } = individualPublicNeedModule;
    for (const { actions } of [getIndividualPublicNeeds, assignPublicNeedItems]) {
      dispatch(actions.deleteItem(need.id, { id: currentUserIdSelector(getState()) }));
    }
  };
