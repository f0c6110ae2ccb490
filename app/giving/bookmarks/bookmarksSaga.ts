// Sends what waits in My List, adds the bookmark that a user signed in for, and opens My List.
import { all, call, put, type SagaGenerator, select, takeEvery, takeLatest } from 'typed-redux-saga';
import { Analytics } from '@/app/core/analytics/analytics';
import { runThunk } from '@/app/core/routines/runThunk';
import { getApplicationUuid } from '@/app/design/church/settingsSlice';
import { getClient } from '@/app/giving/graphql/client';
import { ProfileTab } from '@/app/navigation/names';
import { navigationService } from '@/app/navigation/navigationService';
import { openMyListTab } from '@/app/navigation/openMyListTab';
import { addPendingBookmark } from './bookmarkInputs';
import { cleanupBookmarksToBeRemoved, flushBookmarks, getBookmarksToBeRemoved } from './bookmarks';
import { addBookmark } from './changeBookmark';

export function* bookmarksRootSaga(): SagaGenerator<void> {
  yield* all([
    takeLatest(flushBookmarks, flushBookmarksSaga),
    takeEvery(addPendingBookmark, addPendingBookmarkSaga),
    takeLatest(openMyListTab, openMyList),
  ]);
}

/** The removals stay in the queue until there is a client, whose outbox keeps them until the server has answered. */
function* flushBookmarksSaga(): SagaGenerator<void> {
  if ((yield* select(getBookmarksToBeRemoved)).length === 0) return;
  try {
    const client = yield* call(getClient);
    const bookmarks = yield* select(getBookmarksToBeRemoved);
    yield* put(cleanupBookmarksToBeRemoved());
    yield* call(() => Promise.all(bookmarks.map(bookmark => client.removeBookmark(bookmark))));
  } catch (error) {
    console.warn('Error happens during flush bookmarks to server:', error);
  }
}

function* addPendingBookmarkSaga({ payload }: ReturnType<typeof addPendingBookmark>): SagaGenerator<void> {
  yield* call(runThunk, addBookmark(yield* select(getApplicationUuid), payload));
}

function openMyList({ payload: { source } }: ReturnType<typeof openMyListTab>): void {
  // A toast can lie over the audio player.
  navigationService.closeModals();
  navigationService.navigate('ProfileScreen', {
    analyticsAttributes: { Source: source },
    tabKey: ProfileTab.MY_LIST,
  });
  if (source === 'BookmarkToast') Analytics.saveEvent({ event: 'BookmarkMyListBottomToastPressed' });
}
