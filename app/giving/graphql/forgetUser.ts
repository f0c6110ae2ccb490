// Leaves nothing on the phone of a user's bookmarks and giving.
import { attempt } from '@/app/core/errors/attempt';
import type { Thunk } from '@/app/core/store/state';
import { cleanupBookmarksToBeRemoved } from '@/app/giving/bookmarks/bookmarks';
import { runtime } from '@/platform/runtime';
import { removeUncachedDocuments } from '@/platform/ui/pdf/uncachedDocuments';
import { stopWaiting } from './client';
import { removeUserFromStoredCache } from './storedCache';
import { trackedMutationClear } from './trackedMutations';

/** The next client must not be built before it resolves. */
export const forgetUser =
  (whenScreenShown: Promise<void>): Thunk<Promise<void>> =>
  async dispatch => {
    stopWaiting();
    dispatch(trackedMutationClear());
    dispatch(cleanupBookmarksToBeRemoved());
    // It also runs at each start without a user, where the first screen comes first.
    await whenScreenShown;
    await runtime.afterInteractions();
    await Promise.all([
      attempt('Removing the stored answers', removeUserFromStoredCache),
      attempt('Removing the downloaded statements', removeUncachedDocuments),
    ]);
  };
