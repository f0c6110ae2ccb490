// Starts all features' sagas and restarts those that crash.

import type { SagaMiddleware } from 'redux-saga';
import { call, type SagaGenerator } from 'typed-redux-saga';
import type { Feature, Saga } from '@/app/core/store/feature';
import type { Services } from '@/app/core/store/services';
import { bookmarksRootSaga } from '@/app/giving/bookmarks/bookmarksSaga';
import { givingRootSaga } from '@/app/giving/givingLink';
import { applyDatabaseSagas } from '@/app/lifecycle/updates/applyDatabase';
import { pullToRefreshSagas } from '@/app/lifecycle/updates/pullToRefresh';
import { audioPlayerSaga } from '@/app/media/audio/audioPlayerSaga';
import { audioDownloadsSaga } from '@/app/media/downloads/audioDownloadsSaga';
import { pushCategoriesSaga } from '@/app/messages/categories/pushCategoriesSaga';
import { messagesSaga } from '@/app/messages/inbox/messagesSaga';
import { profileSaga } from '@/app/profile/api/profileSaga';
import { profilePromptSaga } from '@/app/profile/followUp/profilePromptSaga';
import { authSaga } from '@/app/profile/identity/authSaga';
import { deviceInfoSaga } from '@/app/services/device/deviceInfo';
import { breadcrumbSaga } from '@/app/shell/errors/breadcrumbSaga';
import { errorSaga } from '@/app/shell/errors/errorSaga';
import { deepLinkSaga } from '@/app/shell/navigators/links/deepLinkSaga';
import { websiteSaga } from '@/app/shell/navigators/links/externalLink';
import { campusUpdateSagas } from '@/app/tenant/watchCampus';
import { crash } from '@/platform/crash';

const maxRestarts = 5;

/** Sagas see an action in the order in which they were started. Those without a place here come last. */
const startOrder: Saga[] = [
  breadcrumbSaga,
  givingRootSaga,
  authSaga,
  deviceInfoSaga,
  profileSaga,
  errorSaga,
  audioPlayerSaga,
  profilePromptSaga,
  campusUpdateSagas,
  bookmarksRootSaga,
  pullToRefreshSagas,
  applyDatabaseSagas,
  messagesSaga,
  pushCategoriesSaga,
  deepLinkSaga,
  audioDownloadsSaga,
  websiteSaga,
];

const placeOf = (saga: Saga) => {
  const place = startOrder.indexOf(saga);
  return place < 0 ? startOrder.length : place;
};

export function startSagas(run: SagaMiddleware['run'], features: Feature[], services: Services) {
  const sagas = features.flatMap(feature => feature.sagas ?? []);
  for (const saga of sagas.sort((a, b) => placeOf(a) - placeOf(b))) {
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
