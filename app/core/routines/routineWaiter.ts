// Lets a saga trigger a routine, or join a running one, and wait for its result.
import type { Action } from '@reduxjs/toolkit';
import { all, delay, put, race, type SagaGenerator, take } from 'typed-redux-saga';
import type { Routine, RoutineAction } from './routine';

interface WaitOptions {
  /** Milliseconds. */
  timeout?: number;
}

/** One of the three is true. */
export interface RoutineOutcome<Result> {
  hasSucceeded: boolean;
  hasFailed: boolean;
  hasTimedOut: boolean;
  /** The result, the error, or null when the time ran out. */
  result: Result | unknown;
}

export function createRoutineWaiter<Payload, Result>(routine: Routine<Payload, Result>) {
  const isOutcome = ({ type }: Action) => type === routine.SUCCESS || type === routine.FAILURE;
  const isEnd = (action: Action) =>
    action.type === routine.FULFILL && !(action as RoutineAction<void>).meta?.replaced;

  function* trigger(payload: Payload): SagaGenerator<void> {
    yield* put(routine.trigger(payload));
  }

  function* wait({ timeout = 3333 }: WaitOptions = {}): SagaGenerator<RoutineOutcome<Result>> {
    const { ended } = yield* race({
      ended: all({ outcome: take<RoutineAction<unknown>>(isOutcome), end: take(isEnd) }),
      timer: delay(timeout),
    });
    const outcome = ended?.outcome;
    return {
      hasSucceeded: outcome?.type === routine.SUCCESS,
      hasFailed: outcome?.type === routine.FAILURE,
      hasTimedOut: !outcome,
      result: outcome ? outcome.payload : null,
    };
  }

  /** Even a routine that ends at once is heard: what sagas put waits for its turn. */
  function* triggerAndWait(payload: Payload, options?: WaitOptions): SagaGenerator<RoutineOutcome<Result>> {
    yield* trigger(payload);
    return yield* wait(options);
  }

  return { trigger, wait, triggerAndWait };
}
