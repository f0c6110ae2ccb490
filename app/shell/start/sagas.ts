// Starts all features' sagas and restarts those that crash.

import type { SagaMiddleware } from 'redux-saga';
import { call, type SagaGenerator } from 'typed-redux-saga';
import type { Feature, Saga } from '@/app/core/store/feature';
import type { Services } from '@/app/core/store/services';
import { crash } from '@/platform/crash';

const maxRestarts = 5;

export function startSagas(run: SagaMiddleware['run'], features: Feature[], services: Services) {
  for (const saga of features.flatMap(feature => feature.sagas ?? [])) {
    run(keepGoing, saga, services, features);
  }
}

/** An error that escapes a saga ends that one alone, and it starts again. */
function* keepGoing(saga: Saga, services: Services, features: Feature[]): SagaGenerator<void> {
  for (let restarts = 0; restarts <= maxRestarts; restarts++) {
    try {
      yield* call(saga, services, features);
      return;
    } catch (error) {
      crash.send(error, { tags: ['SAGA', 'UNCAUGHT'] });
    }
  }
}
