// Saga thunks: actions whose dispatch returns a promise for the payload of a saga's response.
import type { Action } from '@reduxjs/toolkit';

declare const answer: unique symbol;

/** Asks for an answer of that type. The saga that handles it answers by an action with the same `meta`. */
export interface SagaThunkAction<Answer = unknown> extends Action<string> {
  meta: { thunk: true | { name: string } };
  [answer]?: Answer;
}

/** Says of an action creator that its actions are answered, and leaves it as it is. */
export const dispatchSagaThunk = <Creator extends (...args: never[]) => SagaThunkAction>(
  actionCreator: Creator,
) => actionCreator;
