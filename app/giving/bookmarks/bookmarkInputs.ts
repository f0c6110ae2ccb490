// What identifies an item as a bookmark, and the actions that carry a signed-out user's bookmark across a sign-in.
import { createAction } from '@reduxjs/toolkit';

export interface BookmarkInputs {
  target: { itemUuid: string; itemFeedGuid?: string | null; containerUuid?: string | null };
  /** Shown in My List even after the item has left the church's content. */
  snapshot: { title?: string | null; subtitle?: string | null; image?: string | null };
}

const separator = '\u00fa';

/** The same item always gets the same id, so adding it twice keeps one bookmark. */
export const createBookmarkId = (applicationUuid: string, itemUuid: string, itemFeedGuid?: string | null) =>
  `${applicationUuid}${separator}${itemFeedGuid ? `IF:${itemFeedGuid}` : `I:${itemUuid}`}`;

/** The church that a bookmark belongs to. */
export const getApplicationOfBookmark = (id: string) => id.split(separator)[0] ?? '';

/** Handled by a saga of `profile`, which remembers the bookmark and opens the sign-in. */
export const bookmarkSignIn = createAction<BookmarkInputs | undefined>('bookmarks/SIGN_IN');

/** Adds the bookmark that a user asked for before signing in. */
export const addPendingBookmark = createAction<BookmarkInputs>('bookmarks/ADD_PENDING');
