import type { CallOptions, KeyParams, ModuleEndpoint } from '@/hmt/core/entities/types';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { emptySearchList } from './useOnClearSearchList';

/** Without a page it is a new search, and the results of the one before it go at once: they would pass for its own. */
export const runSearch =
  <Params>(endpoint: ModuleEndpoint<Params>, params: Params, page?: number): ModuleThunk<Promise<void>> =>
  async dispatch => {
    const execute = endpoint.execute as unknown as (call: CallOptions) => ModuleThunk<Promise<unknown>>;
    if (page === undefined) {
      dispatch(endpoint.actions.setProperties(emptySearchList, params as KeyParams<Params>));
    }
    await dispatch(execute, { ...params, page });
  };
