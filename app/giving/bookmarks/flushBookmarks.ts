import { createAction } from '@reduxjs/toolkit';

/** Sends the bookmark removals that were queued in My List to the server. */
export const flushBookmarks = createAction('FLUSH_BOOKMARKS_MUTATIONS');
