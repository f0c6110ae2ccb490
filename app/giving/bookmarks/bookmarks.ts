// The `bookmarks` slice: removals in My List. They wait until the user leaves the list, so that they can be undone.
import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@/app/core/store/state';

export interface BookmarkToRemove {
  /** The bookmark's. */
  id: string;
  itemUuid: string;
}

export interface BookmarksState {
  bookmarksToRemove: BookmarkToRemove[];
}

declare module '@/app/core/store/state' {
  interface RootState {
    bookmarks: BookmarksState;
  }
}

/** Without a bookmark, its removal waits; with one, it no longer does. */
export const updateItemBookmarkStatus = createAction(
  'bookmarks/UPDATE_ITEM_BOOKMARK_STATUS',
  (bookmarkRemoveArgs: BookmarkToRemove, isBookmarked: boolean) => ({
    payload: { bookmarkRemoveArgs, isBookmarked },
  }),
);

/** Sends the removals that wait. */
export const flushBookmarks = createAction('bookmarks/FLUSH_BOOKMARKS_MUTATIONS');

export const cleanupBookmarksToBeRemoved = createAction('bookmarks/CLEANUP_BOOKMARKS_TO_BE_REMOVED');

export const bookmarksInitialState: BookmarksState = { bookmarksToRemove: [] };

export const bookmarksReducer = createReducer(bookmarksInitialState, on =>
  on
    .addCase(updateItemBookmarkStatus, (state, { payload: { bookmarkRemoveArgs, isBookmarked } }) => {
      const { id, itemUuid } = bookmarkRemoveArgs;
      state.bookmarksToRemove = state.bookmarksToRemove.filter(
        other => other.id !== id && other.itemUuid !== itemUuid,
      );
      if (!isBookmarked) state.bookmarksToRemove.push({ id, itemUuid });
    })
    .addCase(cleanupBookmarksToBeRemoved, () => bookmarksInitialState),
);

export const getBookmarksToBeRemoved = (state: RootState) => state.bookmarks.bookmarksToRemove;
