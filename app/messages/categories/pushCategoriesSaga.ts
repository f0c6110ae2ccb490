// Reads and saves the push categories, for the settings and the profile.
import { all, call, put, type SagaGenerator, select, takeEvery } from 'typed-redux-saga';
import { getIdentityKey } from '../../services/identity/auth';
import { AnalyticsEventNames } from '../../shell/analyticsEvents';
import { runThunk } from '../../shell/runThunk';
import { sendAnalytics } from '../../shell/sendAnalytics';
import { watchRoutine } from '../../shell/watchRoutine';
import { PushCategoryDao } from '../../storage/content/PushCategoryDao';
import { loadMessagesFromUserData } from '../messages';
import {
  applyPushCategoryChangeRoutine,
  closePushCategoryModal,
  fetchPushCategoryRoutine,
  putPushCategories,
  save,
  savePushCategories,
  savePushCategoriesRoutine,
} from '../pushCategories';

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

/** Content that can't be read leaves what was there. */
function* fetchPushCategory(): SagaGenerator<void> {
  const categories = yield* call(() => new PushCategoryDao().getPushCategories());
  if (categories) yield* put(putPushCategories(categories));
}

const savePushCategoriesSaga = () => runThunk(save());
