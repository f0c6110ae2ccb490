// Sagas for pull-to-refresh on the home screen: refetch the church and any newly published content.
import { call, delay, put, race, type SagaGenerator, select, takeLatest } from 'typed-redux-saga';
import { pullToRefresh } from '@/app/content/home/cardsSlice';
import { runThunk } from '@/app/core/routines/runThunk';
import { getNetworkStatus } from '@/app/core/store/global';
import { isSignedIn } from '@/app/core/store/isSignedIn';
import type { RootState } from '@/app/core/store/state';
import { getApplicationUuid } from '@/app/design/church/settingsSlice';
import { getClient } from '@/app/giving/graphql/client';
import { setIsPullingToRefreshAndError, setPullToRefreshError } from '@/app/tenant/contentDb';
import { shouldShowMyList } from '@/app/tenant/entitlements';
import { reloadApp } from './fetchChurch';

const errorTime = 3000;

export function* pullToRefreshSagas(): SagaGenerator<void> {
  yield* takeLatest(pullToRefresh, pullToRefreshSaga);
}

/** Without an answer the request is repeated for ever, and the church's content must not wait for that. */
const bookmarksTime = 10_000;

/** The version checks that follow end the pull. */
function* pullToRefreshSaga(): SagaGenerator<void> {
  yield* put(setIsPullingToRefreshAndError(true, null));
  try {
    yield* race([call(refreshBookmarks), delay(bookmarksTime)]);
    yield* call(runThunk, reloadApp());
  } catch {
    yield* put(setIsPullingToRefreshAndError(false, 'No Internet Connection'));
    yield* delay(errorTime);
    yield* put(setPullToRefreshError(null));
  }
}

function* refreshBookmarks(): SagaGenerator<void> {
  const state: RootState = yield* select();
  if (!isSignedIn(state) || !getNetworkStatus(state) || !shouldShowMyList(state)) return;
  try {
    const client = yield* call(getClient);
    yield* call([client, client.queryBookmarks], getApplicationUuid(state));
  } catch (error) {
    // The content can still be refreshed, and a missing connection shows there.
    console.warn('The bookmarks could not be refreshed', error);
  }
}
