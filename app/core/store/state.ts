// The store's types: root state, dispatch and thunks.
import type { Action, Store } from '@reduxjs/toolkit';
import type { SagaThunkAction } from '@/app/core/routines/sagaThunk';
import type { GlobalState } from './global';
import type { Services } from './services';

/** All slices by name. Each feature adds its own by `declare module`, beside its reducer. */
export interface RootState {
  global: GlobalState;
}

export type Thunk<Result> = (dispatch: AppDispatch, getState: () => RootState, services: Services) => Result;

export interface AppDispatch {
  <Result>(thunk: Thunk<Result>): Result;
  <Answer>(action: SagaThunkAction<Answer>): Promise<Answer>;
  <Dispatched extends Action>(action: Dispatched): Dispatched;
}

export interface AppStore extends Omit<Store<RootState>, 'dispatch'> {
  dispatch: AppDispatch;
}
