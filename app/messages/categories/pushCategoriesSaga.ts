// Sagas that load and save the push categories, for the settings and profile screens.
import { all, call, put, type SagaGenerator, select, takeEvery } from 'typed-redux-saga';
import { AnalyticsEventNames } from '@/app/core/analytics/analyticsEvents';
import { sendAnalytics } from '@/app/core/analytics/sendAnalytics';
import { runThunk } from '@/app/core/routines/runThunk';
import { watchRoutine } from '@/app/core/routines/watchRoutine';
import { loadMessagesFromUserData } from '@/app/messages/inbox/messages';
import { getIdentityKey } from '@/app/services/identity/auth';
import { PushCategoryDao } from '@/app/storage/content/PushCategoryDao';
import {
  applyPushCategoryChangeRoutine,
  closePushCategoryModal,
  fetchPushCategoryRoutine,
  putPushCategories,
  save,
  savePushCategories,
  savePushCategoriesRoutine,
} from './pushCategories';

export function* pushCategoriesSaga(): SagaGenerator<void> {
  yield* all([
    watchRoutine({ routine: applyPushCategoryChangeRoutine, saga: applyPushCategoryChange }),
    watchApplyPushCategoryChangeFailure(),
    watchRoutine({ routine: fetchPushCategoryRoutine, saga: fetchPushCategory }),
    watchRoutine({ routine: savePushCategoriesRoutine, saga: savePushCategoriesSaga }),
  ]);
}

const { started, fulfilled, failed } = AnalyticsEventNames.pushCategoriesApplyChange;

function* report(event: string): SagaGenerator<void> {
  const IdentityKey = yield* select(getIdentityKey);
  yield* sendAnalytics({ analyticsEvent: event, analyticsAttributes: { IdentityKey }, result: undefined });
}

/** The messages follow the choice at once; the server hears of it meanwhile. */
function* applyPushCategoryChange(): SagaGenerator<void> {
  yield* report(started);
  yield* put(savePushCategories());
  yield* put(closePushCategoryModal());
  yield* put(loadMessagesFromUserData());
}

function* watchApplyPushCategoryChangeFailure(): SagaGenerator<void> {
  const { FULFILL, FAILURE } = applyPushCategoryChangeRoutine;
  yield* takeEvery(FULFILL, () => report(fulfilled));
  yield* takeEvery(FAILURE, () => report(failed));
}

/** After a failed read there are no categories: the former ones may be another church's. */
function* fetchPushCategory(): SagaGenerator<void> {
  const categories = yield* call(() => new PushCategoryDao().getPushCategories());
  yield* put(putPushCategories(categories ?? []));
}

const savePushCategoriesSaga = () => runThunk(save());
