// Loads an operation's data whenever the screen gains focus.
import { useCallback, useRef, useState } from 'react';
import { shallowEqual } from 'react-redux';
import type { ApiResult } from '@/hmt/core/api/types';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { useScreenFocus } from './screenFocus';
import type { ModuleMeta } from './status';
import type { CallOptions, CallParams, ModuleEndpoint } from './types';

/** The first of several records whose values are identical. */
function useSameWhileEqual<Value>(value: Value): Value {
  const [first, setFirst] = useState(value);
  if (shallowEqual(first, value)) return first;
  setFirst(value);
  return value;
}

/**
 * Gives the request record of the parameters, and a function that runs the operation again, for lists with a page.
 * With `refreshOnFocus` false it runs by itself only once.
 */
export function useModuleExecute<Params, Reply>(
  endpoint: ModuleEndpoint<Params, Reply>,
  params: CallParams<Params> = {} as CallParams<Params>,
  refreshOnFocus = true,
): [ModuleMeta, (page?: number) => Promise<ApiResult<Reply>>] {
  const dispatch = useModuleDispatch();
  const sameParams = useSameWhileEqual(params);
  const meta = useModuleSelector(endpoint.metaSelector(sameParams));

  const execute = useCallback(
    (page?: number) => {
      const run = endpoint.execute as (params: CallOptions) => ModuleThunk<Promise<ApiResult<Reply>>>;
      return dispatch(run, page === undefined ? sameParams : { ...sameParams, page });
    },
    [dispatch, endpoint, sameParams],
  );

  const getPage = useStableCallback(() => meta.paging.page);
  const lastExecute = useRef<typeof execute>(undefined);
  useScreenFocus(
    useCallback(
      hasFocusedBefore => {
        if (hasFocusedBefore && !refreshOnFocus) return;
        // The first page would replace all others, and whoever returns would lose their place.
        const page = lastExecute.current === execute ? getPage() : 1;
        lastExecute.current = execute;
        void execute(page > 1 ? page : undefined);
      },
      [execute, refreshOnFocus, getPage],
    ),
  );
  return [meta, execute];
}
