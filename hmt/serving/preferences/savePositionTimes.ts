import type { ApiResult } from '@/hmt/core/api/types';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { individualServingPositionTimesModule } from '@/hmt/serving/model/preferenceModules';
import { newUuid } from '@/platform/uuid';
import type { PositionTimesState, PreferredTime, SavedTimes } from './preferredTimes';

const { post, put, delete: remove, removeEntity } = individualServingPositionTimesModule;

/** Gives the time with the server's id. */
export const createServingTime =
  (time: PreferredTime): ModuleThunk<Promise<ApiResult<PreferredTime>>> =>
  async dispatch => {
    const { data, error } = await dispatch(post.execute, { id: time.individualId, data: time });
    return { data: data && { ...time, id: data.id, isNew: undefined }, error };
  };

/** A time that was deleted elsewhere is created anew, since the user saves what the editor shows. */
export const updateServingTime =
  (time: PreferredTime): ModuleThunk<Promise<ApiResult<PreferredTime>>> =>
  async dispatch => {
    const { error } = await dispatch(put.execute, { id: Number(time.id), data: time });
    if (error?.status !== 404) return error ? { error } : { data: time };
    // Without what else the service has stored with the old one.
    const { individualId, positionId, categoryId, start, end } = time;
    const anew = { id: newUuid(), isNew: true, individualId, positionId, categoryId, start, end };
    return dispatch(createServingTime, anew);
  };

/** Succeeds if the time is gone, be it through somebody else. */
export const deleteServingTime =
  (id: number): ModuleThunk<Promise<ApiResult>> =>
  async dispatch => {
    const { error } = await dispatch(remove.execute, { id });
    if (error && error.status !== 404) return { error };
    dispatch(removeEntity, id);
    return {};
  };

/** Sends everything at once, and resolves to what has reached the server. */
export const saveServingTimes =
  ({ timesToDelete, timesToUpdate, savedTimes }: PositionTimesState): ModuleThunk<Promise<SavedTimes>> =>
  async dispatch => {
    const deletions = timesToDelete.map(id => dispatch(deleteServingTime, id));
    const sent = Object.values(timesToUpdate).filter(time => !savedTimes.includes(time));
    const changes = sent.map(time => dispatch(time.isNew ? createServingTime : updateServingTime, time));
    const [deleted, times] = await Promise.all([Promise.all(deletions), Promise.all(changes)]);
    return {
      deletedIds: timesToDelete.filter((_, index) => !deleted[index]!.error),
      times: times.flatMap(({ data }, index) => (data ? { sentId: sent[index]!.id, time: data } : [])),
      error: [...deleted, ...times].find(({ error }) => error)?.error,
    };
  };
