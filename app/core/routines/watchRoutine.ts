// Saga watchers that run a worker for each trigger action and dispatch the routine's outcome.
import type { Action } from '@reduxjs/toolkit';
import type { Task } from 'redux-saga';
import { call, cancel, fork, put, type SagaGenerator, take, takeLeading, throttle } from 'typed-redux-saga';
import {
  type EventAttributes,
  type EventMetrics,
  type EventName,
  sendAnalytics,
} from '@/app/core/analytics/sendAnalytics';
import type { Routine, RoutineAction } from './routine';

const callsWithRetry = 4;

/** One run of a worker. `onReplaced` is called before a newer action cancels it. */
interface Run {
  onReplaced?: () => void;
}

interface TakingPolicy {
  /** Milliseconds in which at most one run starts; the latest action of that time starts the next. */
  throttle?: number;
  /** Drops what arrives during a run. By default a newer action cancels the run. */
  useTakeLeading?: boolean;
}

interface WatchActionOptions<Asked extends Action> extends TakingPolicy {
  actionType: string;
  saga(action: Asked, run: Run): SagaGenerator<unknown>;
}

export function* watchAction<Asked extends Action>(options: WatchActionOptions<Asked>): SagaGenerator<void> {
  const { actionType, saga, useTakeLeading } = options;
  const start = (action: Asked) => saga(action, {});
  if (options.throttle) yield* throttle(options.throttle, actionType, start);
  else if (useTakeLeading) yield* takeLeading(actionType, start);
  else yield* fork(takeNewest<Asked>, actionType, saga);
}

function* takeNewest<Asked extends Action>(
  actionType: string,
  saga: WatchActionOptions<Asked>['saga'],
): SagaGenerator<never> {
  let newest: { run: Run; task: Task } | undefined;
  while (true) {
    const action = yield* take<Asked>(actionType);
    if (newest?.task.isRunning()) {
      newest.run.onReplaced?.();
      yield* cancel(newest.task);
    }
    const run: Run = {};
    newest = { run, task: yield* fork(saga, action, run) };
  }
}

interface WorkerOptions<Payload, Result> {
  routine: Routine<Payload, Result>;
  saga(payload: Payload): SagaGenerator<Result>;
  /** Calls a failing worker again at once, up to four calls in all. */
  retry?: boolean;
  /** The event that reports a success. */
  analytics?: {
    event?: EventName<Result>;
    attributes?: EventAttributes<Result>;
    metrics?: EventMetrics<Result>;
  };
}

export function* watchRoutine<Payload, Result>({
  throttle,
  useTakeLeading,
  ...worker
}: WorkerOptions<Payload, Result> & TakingPolicy): SagaGenerator<void> {
  yield* watchAction<RoutineAction<Payload>>({
    actionType: worker.routine.TRIGGER,
    throttle,
    useTakeLeading,
    saga: ({ payload }, run) => safeRunRoutine({ ...worker, payload, run }),
  });
}

/** Runs the worker once. What it throws becomes the routine's FAILURE and goes no further. */
export function* safeRunRoutine<Payload, Result>({
  routine,
  saga,
  payload,
  retry,
  analytics,
  run = {},
}: WorkerOptions<Payload, Result> & { payload: Payload; run?: Run }): SagaGenerator<void> {
  const fulfilled = routine.fulfill();
  // A FULFILL that is already on its way can't be held back any more, but it can still be marked.
  run.onReplaced = () => {
    fulfilled.meta = { replaced: true };
  };
  try {
    const result = yield* retry ? withRetry(saga, payload) : call(saga, payload);
    yield* put(routine.success(result));
    if (analytics) {
      yield* sendAnalytics({
        analyticsEvent: analytics.event,
        analyticsAttributes: analytics.attributes,
        analyticsMetrics: analytics.metrics,
        result,
      });
    }
  } catch (error) {
    const failed = routine.failure(error);
    yield* put({ ...failed, meta: { ...failed.meta, sagaName: saga.name } });
  } finally {
    yield* put(fulfilled);
  }
}

function* withRetry<Payload, Result>(
  saga: (payload: Payload) => SagaGenerator<Result>,
  payload: Payload,
): SagaGenerator<Result> {
  for (let calls = 1; ; calls++) {
    try {
      return yield* call(saga, payload);
    } catch (error) {
      if (calls === callsWithRetry) throw error;
    }
  }
}
