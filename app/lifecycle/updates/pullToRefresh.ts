// Sagas for pull-to-refresh on the home screen: refetch the church and any newly published content.
import { call, delay, put, type SagaGenerator, takeLatest } from 'typed-redux-saga';
import { pullToRefresh } from '@/app/content/home/cardsSlice';
import { runThunk } from '@/app/core/routines/runThunk';
import { reloadApp } from '@/app/lifecycle/start/start';
import { setIsPullingToRefreshAndError, setPullToRefreshError } from '@/app/tenant/contentDb';

const errorTime = 3000;

export function* pullToRefreshSagas(): SagaGenerator<void> {
  yield* takeLatest(pullToRefresh, pullToRefreshSaga);
}

/** The version checks that follow end the pull. */
function* pullToRefreshSaga(): SagaGenerator<void> {
  yield* put(setIsPullingToRefreshAndError(true, null));
  try {
    yield* call(runThunk, reloadApp());
  } catch {
    yield* put(setIsPullingToRefreshAndError(false, 'No Internet Connection'));
    yield* delay(errorTime);
    yield* put(setPullToRefreshError(null));
  }
}
