// The types of the module's store, which is separate from the host app's.
import type { Store, UnknownAction } from '@reduxjs/toolkit';
import type { ModuleApi } from '@/hmt/core/api/types';

/** All slices by name. Each adds its own by `declare module '@/hmt/core/store/state'`, beside its reducer. */
// biome-ignore lint/suspicious/noEmptyInterface: the slices fill it.
export interface ModuleState {}

export type ModuleThunk<Result> = (
  dispatch: ModuleDispatch,
  getState: () => ModuleState,
  api: ModuleApi,
) => Result;

/**
 * Takes an action, or a thunk creator with its arguments: `dispatch(login, siteAddress)`. Failures are reported; a
 * synchronous thunk that throws gives nothing back.
 */
export interface ModuleDispatch {
  <Args extends unknown[], Result>(
    creator: (...args: Args) => ModuleThunk<Promise<Result>>,
    ...args: Args
  ): Promise<Result>;
  <Args extends unknown[], Result>(
    creator: (...args: Args) => ModuleThunk<Result>,
    ...args: Args
  ): Result | undefined;
  <Action extends UnknownAction>(action: Action): Action;
}

export interface ModuleStore extends Omit<Store<ModuleState>, 'dispatch'> {
  dispatch: ModuleDispatch;
}
