// Starts all features' sagas and restarts those that crash.
import type { SagaMiddleware } from 'redux-saga';
import { call, type SagaGenerator } from 'typed-redux-saga';
import type { Feature, Saga } from '@/app/core/store/feature';
import type { Services } from '@/app/core/store/services';
import { crash } from '@/platform/crash';

const maxRestarts = 5;

/** Sagas see an action in the order in which they were started. Those without a place here come last. */
const startOrder = [
  'breadcrumbSaga',
  'givingRootSaga',
  'authSaga',
  'deviceInfoSaga',
  'profileSaga',
  'errorSaga',
  'audioPlayerSaga',
  'profilePromptSaga',
  'reinstallBundleSaga',
  'campusUpdateSagas',
  'bookmarksRootSaga',
  'pullToRefreshSagas',
  'applyDatabaseSagas',
  'messagesSaga',
  'pushCategoriesSaga',
  'deepLinkSaga',
  'audioDownloadsSaga',
  'websiteSaga',
];

const placeOf = ({ name }: Saga) => {
  const place = startOrder.indexOf(name);
  return place < 0 ? startOrder.length : place;
};

export function startSagas(run: SagaMiddleware['run'], features: Feature[], services: Services) {
  const sagas = features.flatMap(feature => feature.sagas ?? []);
  for (const saga of sagas.sort((a, b) => placeOf(a) - placeOf(b))) {
    run(keepGoing, saga, services);
  }
}

/** An error that escapes a saga ends that one alone, and it starts again. */
function* keepGoing(saga: Saga, services: Services): SagaGenerator<void> {
  for (let restarts = 0; restarts <= maxRestarts; restarts++) {
    try {
      yield* call(saga, services);
      return;
    } catch (error) {
      crash.send(error, { tags: ['SAGA', 'UNCAUGHT'] });
    }
  }
}
