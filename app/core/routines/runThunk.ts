import type { Action } from '@reduxjs/toolkit';
import { putResolve, type SagaGenerator } from 'typed-redux-saga';
import type { Thunk } from '@/app/core/store/state';

/** Dispatches a thunk from a saga and waits for its result. */
export function* runThunk<Result>(thunk: Thunk<Result | Promise<Result>>): SagaGenerator<Result> {
  return (yield* putResolve(thunk as unknown as Action)) as unknown as Result;
}
