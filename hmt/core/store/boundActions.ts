// Hooks that dispatch into the module's store.

import type { UnknownAction } from '@reduxjs/toolkit';
import { type DependencyList, useCallback } from 'react';
import { useDebouncedCallback } from '@/lib/hooks/useDebouncedCallback';
import { useModuleDispatch } from './context';
import type { ModuleDispatch, ModuleThunk } from './state';

/** `fn` with the dispatch as its first argument, renewed when the dependencies change. */
export function useDispatchWrapper<Args extends unknown[], Result>(
  fn: (dispatch: ModuleDispatch, ...args: Args) => Result,
  dependencies: DependencyList = [],
): (...args: Args) => Result {
  const dispatch = useModuleDispatch();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller lists what its function reads.
  return useCallback((...args: Args) => fn(dispatch, ...args), [dispatch, ...dependencies]);
}

type Dispatched<Created> = Created extends ModuleThunk<infer Result> ? Result : Created;

/** Takes the creator's arguments, and dispatches the thunk or the action that it makes of them. */
export function useBoundAction<Args extends unknown[], Created extends ModuleThunk<unknown> | UnknownAction>(
  creator: (...args: Args) => Created,
): (...args: Args) => Dispatched<Created> {
  const dispatch = useModuleDispatch();
  return useCallback(
    (...args: Args) => {
      const created: ModuleThunk<unknown> | UnknownAction = creator(...args);
      const result = typeof created === 'function' ? dispatch(() => created) : dispatch(created);
      return result as Dispatched<Created>;
    },
    [dispatch, creator],
  );
}

/** If it is called several times within `wait` milliseconds, only the last call is dispatched. */
export const useDebouncedBoundAction = <Args extends unknown[]>(
  creator: (...args: Args) => ModuleThunk<unknown> | UnknownAction,
  wait?: number,
): ((...args: Args) => void) => useDebouncedCallback(useBoundAction(creator), wait);
