// Saga helper that sends one analytics event, built from the saga's result.
import type { SagaGenerator } from 'typed-redux-saga';
import { Analytics } from './analytics';

/** A value, or a function that makes it from the result. */
type FromResult<Value, Result> = Value | ((result: Result) => Value | undefined);

export type EventName<Result> = FromResult<string, Result>;
export type EventAttributes<Result> = FromResult<Record<string, string>, Result>;
export type EventMetrics<Result> = FromResult<Record<string, number>, Result>;

interface Options<Result> {
  analyticsEvent?: EventName<Result>;
  analyticsAttributes?: EventAttributes<Result>;
  analyticsMetrics?: EventMetrics<Result>;
  result: Result;
}

// A generator although it never waits: sagas call every step in the same way.
// biome-ignore lint/correctness/useYield: see above
export function* sendAnalytics<Result>(options: Options<Result>): SagaGenerator<void> {
  const { analyticsEvent, analyticsAttributes, analyticsMetrics, result } = options;
  const event = resolve(analyticsEvent, result);
  if (!event) return;
  Analytics.saveEvent({
    event,
    attributes: resolve(analyticsAttributes, result),
    metrics: resolve(analyticsMetrics, result),
  });
}

const resolve = <Value extends string | object, Result>(
  value: FromResult<Value, Result> | undefined,
  result: Result,
): Value | undefined => (typeof value === 'function' ? value(result) : value);
