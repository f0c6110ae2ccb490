import { ApiStatus } from '@/hmt/core/entities/status';
import type { CallOptions, KeyParams, ModuleEndpoint } from '@/hmt/core/entities/types';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { emptySearchList } from './useOnClearSearchList';

/** Without a page it is a new search. If that fails, the results of the one before it go too. */
export const runSearch =
  <Params>(endpoint: ModuleEndpoint<Params>, params: Params, page?: number): ModuleThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const execute = endpoint.execute as unknown as (call: CallOptions) => ModuleThunk<Promise<unknown>>;
    await dispatch(execute, { ...params, page });
    const keyParams = params as KeyParams<Params>;
    const { status } = endpoint.metaSelector(keyParams)(getState());
    if (status !== ApiStatus.Failure || page !== undefined) return;
    dispatch(endpoint.actions.setProperties({ ...emptySearchList, status }, keyParams));
  };
