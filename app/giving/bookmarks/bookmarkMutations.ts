// The requests that add and remove a bookmark, and how they change the cached list of its church.
import type { ApolloCache, ApolloClient, MutationUpdaterFunction, OperationVariables } from '@apollo/client';
import type { ResultOf, VariablesOf } from 'gql.tada';
import {
  AddBookmarkDocument,
  type Bookmark,
  GetBookmarksForApplicationDocument,
  RemoveBookmarkDocument,
} from './bookmarkDocuments';
import { type BookmarkInputs, createBookmarkId, getApplicationOfBookmark } from './bookmarkInputs';

/** Operations with the same key are sent one after the other. */
export const SerializationKeys = { BOOKMARKS: 'BOOKMARKS' } as const;

export const findBookmark = (list: readonly Bookmark[], id: string) => list.find(it => it.id === id) ?? null;

/** The server's bookmark list must be read and changed in order, or an old answer would undo a newer change. */
export const bookmarksContext = {
  serializationKey: SerializationKeys.BOOKMARKS,
  // A list that is opened again would otherwise join the query that waits for its retry.
  queryDeduplication: false,
};

const context = { ...bookmarksContext, tracked: true };

export function getAddBookmarkMutationOptions(applicationUuid: string, inputs: BookmarkInputs) {
  const { itemUuid, itemFeedGuid = null, containerUuid } = inputs.target;
  const { title, subtitle = null, image = null } = inputs.snapshot;
  const id = createBookmarkId(applicationUuid, itemUuid, itemFeedGuid);
  const target = { itemUuid, itemFeedGuid, containerUuid: containerUuid ?? '' };
  const snapshot = { title: title ?? '', subtitle, image };
  const addedAt = new Date().toISOString();
  const createBookmark = {
    __typename: 'Bookmark',
    id,
    application: { __typename: 'Application', id: applicationUuid },
    target: { __typename: 'BookmarkTarget', ...target },
    snapshot: { __typename: 'BookmarkSnapshot', ...snapshot },
    addedAt,
  };
  return {
    mutation: AddBookmarkDocument,
    variables: { bookmark: { id, applicationUuid, target, snapshot, addedAt } },
    optimisticResponse: { createBookmark },
    context,
  };
}

export const getRemoveBookmarkMutationOptions = (id: string) => ({
  mutation: RemoveBookmarkDocument,
  variables: { id },
  optimisticResponse: { deleteBookmark: { __typename: 'Bookmark' as const, id, removed: true } },
  context,
});

/** Without a cached list there is nothing to change: the next fetch brings it with the change. */
const updateList = (
  cache: ApolloCache,
  bookmarkId: string,
  change: (list: readonly Bookmark[]) => readonly Bookmark[],
) =>
  cache.updateQuery(
    {
      query: GetBookmarksForApplicationDocument,
      variables: { applicationUuid: getApplicationOfBookmark(bookmarkId) },
    },
    cached => cached && { getAllBookmarksForAppIdentity: [...change(cached.getAllBookmarksForAppIdentity)] },
  );

type Update<Document> = MutationUpdaterFunction<
  ResultOf<Document>,
  VariablesOf<Document> & OperationVariables,
  ApolloCache
>;

const handleAddBookmarkUpdate: Update<typeof AddBookmarkDocument> = (cache, { data }) => {
  const bookmark = data?.createBookmark;
  if (!bookmark) return;
  updateList(cache, bookmark.id, list => (findBookmark(list, bookmark.id) ? list : [...list, bookmark]));
};

/** The server may answer with nothing, so the id is the one that was sent. */
const handleRemoveBookmarkUpdate: Update<typeof RemoveBookmarkDocument> = (cache, _, { variables }) => {
  updateList(cache, variables.id, list => list.filter(({ id }) => id !== variables.id));
};

/** The cache updates by the operation's name, which is all that the outbox can store of them. */
const trackedMutationUpdates = new Map<string, unknown>([
  ['AddBookmark', handleAddBookmarkUpdate],
  ['RemoveBookmark', handleRemoveBookmarkUpdate],
]);

export const getTrackedMutationUpdate = (name: string) =>
  trackedMutationUpdates.get(name) as ApolloClient.MutateOptions['update'];
