// What identifies an item as a bookmark, and the action that leads a signed-out user from a bookmark to sign-in.
import { createAction } from '@reduxjs/toolkit';

export interface BookmarkInputs {
  target: { itemUuid: string; itemFeedGuid?: string | null; containerUuid?: string | null };
  /** Shown in My List even after the item has left the church's content. */
  snapshot: { title?: string | null; subtitle?: string | null; image?: string | null };
}

/** Handled by a saga of `profile`, which remembers the bookmark and opens the sign-in. */
export const bookmarkSignIn = createAction<BookmarkInputs | undefined>('bookmarks/SIGN_IN');
