// The entries of My List: the user's bookmarks, with what the church's content knows of their items.
import { useQuery } from '@apollo/client/react';
import { useDeferredValue, useMemo, useState } from 'react';
import { fetchItemIfNeeded } from '@/app/content/item/itemActions';
import { getItems } from '@/app/content/item/itemsSlice';
import { getNetworkStatus } from '@/app/core/store/global';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import type { RootState } from '@/app/core/store/state';
import { getApplicationUuid } from '@/app/design/church/settingsSlice';
import { type Bookmark, GetBookmarksForApplicationDocument } from '@/app/giving/bookmarks/bookmarkDocuments';
import { bookmarksContext } from '@/app/giving/bookmarks/bookmarkMutations';
import { getBookmarksToBeRemoved } from '@/app/giving/bookmarks/bookmarks';
import { type MyListEntry, mergeBookmarks } from '@/app/giving/bookmarks/mergeBookmarks';
import { getTrackedMutations } from '@/app/giving/graphql/trackedMutations';
import { ItemDao } from '@/app/storage/content/ItemDao';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { useTimeout } from '@/lib/hooks/useTimeout';

export interface MyListBookmarks {
  /** Undefined until there is an answer. */
  entries?: MyListEntry[];
  /** The entries are at most what the user has added since they signed in: those of the server aren't there yet. */
  isIncomplete: boolean;
  /** The server hasn't given them. */
  hasFailed: boolean;
  tryAgain(): void;
  /** Looks for the item of a bookmark whose card is shown. */
  findItem(bookmark: Bookmark): void;
}

/** How long an empty list waits for the server, in milliseconds. */
const patience = 10_000;

const countUnsentBookmarks = (state: RootState) =>
  Object.values(getTrackedMutations(state)).filter(({ name }) => name === 'AddBookmark').length;

export function useMyListBookmarks({ skip = false } = {}): MyListBookmarks {
  const dispatch = useAppDispatch();
  const applicationUuid = useAppSelector(getApplicationUuid);
  const items = useAppSelector(getItems);
  const bookmarksToRemove = useAppSelector(getBookmarksToBeRemoved);
  const query = useQuery(GetBookmarksForApplicationDocument, {
    variables: { applicationUuid },
    context: bookmarksContext,
    skip,
    fetchPolicy: 'cache-and-network',
    // From then on the provider and each change keep the cache up to date.
    nextFetchPolicy: 'cache-only',
  });
  // A burst of changes to the cache is rendered once.
  const { data, error, loading } = useDeferredValue(query);
  const bookmarks = data?.getAllBookmarksForAppIdentity;

  // New content remounts the screen, and with it they are looked for again.
  const [unavailable, setUnavailable] = useState<ReadonlySet<string>>(new Set());

  const findItem = useStableCallback(async ({ id, target: { itemUuid, itemFeedGuid } }: Bookmark) => {
    const rows = await new ItemDao().getItem(itemUuid, itemFeedGuid);
    // Without an answer nothing is known of it.
    if (!rows) return;
    const item = rows.find(({ uuid }) => uuid === itemUuid) ?? rows[0];
    if (item) void dispatch(fetchItemIfNeeded(item.uuid));
    else setUnavailable(known => new Set(known).add(id));
  });

  const entries = useMemo(
    () => bookmarks && mergeBookmarks({ applicationUuid, items, bookmarks, bookmarksToRemove, unavailable }),
    [applicationUuid, items, bookmarks, bookmarksToRemove, unavailable],
  );

  // A user who has just signed in has an empty list in the cache until the first answer.
  const [hasWaited, setHasWaited] = useState(false);
  useTimeout(() => setHasWaited(true), patience, loading && !hasWaited);
  const isOnline = useAppSelector(getNetworkStatus);
  const unsent = useAppSelector(countUnsentBookmarks);
  const isEmpty = !entries?.length;
  const isUnknown = isEmpty || entries.length <= unsent;
  const tryAgain = useStableCallback(() => {
    setHasWaited(false);
    // Its failure arrives as `error`.
    query.refetch().catch(() => {});
  });
  return {
    entries: isEmpty && loading ? undefined : entries,
    isIncomplete: isUnknown && loading,
    hasFailed: isUnknown && (loading ? hasWaited || !isOnline : !!error),
    tryAgain,
    findItem,
  };
}
