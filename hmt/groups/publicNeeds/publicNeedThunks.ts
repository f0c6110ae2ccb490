// Signs the user up for public needs, and gives back what they can't take after all.
import type { ApiResult } from '@/hmt/core/api/types';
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

/** For `useSubmit`. */
export const unassignPublicNeedItem =
  (needItemId: number, isIndividualPublicNeed = false): ModuleThunk<Promise<ApiResult>> =>
  async (dispatch, getState) => {
    const result = await dispatch(needItemModule.unassignNeedItem.execute, { needItemId });
    if (result.error) return result;
    const needId = needItemModule.entitySelector(needItemId)(getState())?.needId;
    const module = isIndividualPublicNeed ? individualPublicNeedModule : publicNeedModule;
    const need = module.entitySelector(needId)(getState());
    if (!need) return result;
    const items = need.items.filter(id => id !== needItemId);
    dispatch(module.mergeEntities, { ...need, items });
    if (items.length || !isIndividualPublicNeed) return result;
    // The lists below this screen would show it without items.
    const { getIndividualPublicNeeds, assignPublicNeedItems } = individualPublicNeedModule;
    for (const { actions } of [getIndividualPublicNeeds, assignPublicNeedItems]) {
      dispatch(actions.deleteItem(need.id, { id: currentUserIdSelector(getState()) }));
    }
    return result;
  };
