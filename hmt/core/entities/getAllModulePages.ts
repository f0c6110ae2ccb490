import type { ApiResult } from '@/hmt/core/api/types';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { ApiStatus } from './status';
import type { CallOptions, CallParams, ListEndpoint } from './types';

/** The most entries that are loaded at once by default. */
export const MAX_ENTRIES = 2000;

/**
 * Loads every page of a list. A list with more than `cap` entries gives none, after one request. If a page fails, so
 * does the whole: the list's request record then has the status of a failure, and isn't complete.
 */
export const getAllModulePages =
  <Params, Entry>(
    endpoint: ListEndpoint<Params, Entry[]>,
    params: CallParams<Params> = {} as CallParams<Params>,
    cap = MAX_ENTRIES,
  ): ModuleThunk<Promise<ApiResult<Entry[]>>> =>
  async (dispatch, getState) => {
    const execute = endpoint.execute as (call: CallOptions) => ModuleThunk<Promise<ApiResult<Entry[]>>>;
    const getRun = () => getState().modules[endpoint.getKey(params)]?.run;

    const firstCall = dispatch(execute, params);
    const run = getRun();
    const first = await firstCall;
    const { page: loaded = 1, total = 0, totalPages = 1 } = first.paging ?? {};
    if (first.error) return first;
    if (total > cap) return { data: [] };
    if (totalPages <= loaded) return first;

    const others = Array.from({ length: totalPages - loaded }, (_, index) => loaded + 1 + index);
    const pages = [first, ...(await Promise.all(others.map(page => dispatch(execute, { ...params, page }))))];
    const error = pages.find(page => page.error)?.error;
    const entries = pages.flatMap(({ data = [] }) => data);

    // Since then the list may have been loaded anew, or belong to somebody else.
    if (getRun() === run) {
      const changes = error
        ? { status: ApiStatus.Failure, paging: first.paging }
        : { paging: { ...first.paging, page: totalPages, nextPage: 0 } };
      dispatch(endpoint.actions.setProperties({ ...changes, items: endpoint.getIds(entries) }, params));
    }
    return error ? { error } : { data: entries };
  };
