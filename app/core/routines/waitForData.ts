// Saga helpers that wait for data that may not be in the store yet.
import type { Action } from '@reduxjs/toolkit';
import { all, delay, put, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import type { RootState } from '@/app/core/store/state';
import type { Routine, RoutineAction } from './routine';

interface Wanted<Data extends object> {
  selector(state: RootState): Data | null | undefined;
  /** Fills the members that the data lacks, and replaces all of it when nothing arrives. */
  default?: Data;
  /** Milliseconds to wait at most. */
  timeout?: number;
}

interface WithAction<Data extends object> extends Wanted<Data> {
  triggerAction: Action;
  fulfillActionType: string;
}

/** Gives the data at once, or asks for it and waits. Data that doesn't arrive in time is no failure. */
export function* waitForDataInStoreWithAction<Data extends object>({
  selector,
  triggerAction,
  fulfillActionType,
  default: fallback,
  timeout = 2000,
}: WithAction<Data>): SagaGenerator<Partial<Data>> {
  const present = yield* select(selector);
  if (!isEmpty(present)) return completed(present, fallback);
  // The wait comes first: an answer may arrive while the question is still being put.
  yield* all([race([take(isAnswer(fulfillActionType)), delay(timeout)]), put(triggerAction)]);
  return completed(yield* select(selector), fallback);
}

interface WithRoutine<Data extends object, Payload> extends Wanted<Data> {
  routine: Pick<Routine<Payload>, 'trigger' | 'FULFILL'>;
  triggerPayload: Payload;
}

export const waitForDataInStoreWithRoutine = <Data extends object, Payload>({
  routine,
  triggerPayload,
  ...wanted
}: WithRoutine<Data, Payload>) =>
  waitForDataInStoreWithAction<Data>({
    ...wanted,
    triggerAction: routine.trigger(triggerPayload),
    fulfillActionType: routine.FULFILL,
  });

const isAnswer = (type: string) => (action: Action) =>
  action.type === type && !(action as RoutineAction<unknown>).meta?.replaced;

const isEmpty = (data: object | null | undefined) => !data || Object.keys(data).length === 0;

const completed = <Data extends object>(data: Data | null | undefined, fallback?: Data): Partial<Data> => {
  const present = Object.entries(data ?? {}).filter(([, value]) => value !== undefined);
  return { ...fallback, ...Object.fromEntries(present) } as Partial<Data>;
};
