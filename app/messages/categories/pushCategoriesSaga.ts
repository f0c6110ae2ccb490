// Sagas that load and save the push categories, for the settings and profile screens.
import { all, call, put, type SagaGenerator } from 'typed-redux-saga';
import { AnalyticsEventNames } from '@/app/core/analytics/analyticsEvents';
import { runThunk } from '@/app/core/routines/runThunk';
import { watchRoutine } from '@/app/core/routines/watchRoutine';
import { reportRoutineEnd, reportWithIdentity } from '@/app/messages/routineAnalytics';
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

/**
 * Three watchers run the routines' sagas. The remaining one reports how applying a change ended,
 * and does none of the work itself.
 */
export function* pushCategoriesSaga(): SagaGenerator<void> {
  yield* all([
    watchRoutine({ routine: applyPushCategoryChangeRoutine, saga: applyPushCategoryChange }),
    watchApplyPushCategoryChangeFailure(),
    watchRoutine({ routine: fetchPushCategoryRoutine, saga: fetchPushCategory }),
    watchRoutine({ routine: savePushCategoriesRoutine, saga: savePushCategoriesSaga }),
  ]);
}

const events = AnalyticsEventNames.pushCategoriesApplyChange;

function* applyPushCategoryChange(): SagaGenerator<void> {
  yield* reportWithIdentity(events.started);
  // Only triggers the other routine. The modal closes without waiting for the server, so the end
  // of this saga doesn't tell whether the choice was saved.
  yield* put(savePushCategories());
  yield* put(closePushCategoryModal());
}

const watchApplyPushCategoryChangeFailure = () => reportRoutineEnd(applyPushCategoryChangeRoutine, events);

/** After a failed read there are no categories: the former ones may be another church's. */
function* fetchPushCategory(): SagaGenerator<void> {
  // Undefined stands for a failed read, and turns into an empty list below.
  const categories = yield* call(() => new PushCategoryDao().getPushCategories());
  yield* put(putPushCategories(categories ?? []));
}

/**
 * The thunk resolves even when the request fails. That failure shows in the saveError action and
 * not as an error thrown here.
 */
const savePushCategoriesSaga = () => runThunk(save());
