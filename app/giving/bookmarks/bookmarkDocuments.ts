// The documents of bookmarks.
import type { TypedDocumentNode } from '@apollo/client';
import type { ResultOf } from 'gql.tada';
import { graphql } from '@/app/giving/graphql/graphql';

/**
 * Shared by the list query, the add mutation and the client query, so that the bookmark an add
 * returns can go into the cached list as it is. A field added here also has to be filled in by
 * `optimisticResponse` in getAddBookmarkMutationOptions, which stands in for the server's answer
 * until it arrives.
 */
const bookmarkFields = `
  id
  application { id }
  target { itemUuid containerUuid itemFeedGuid }
  snapshot { image title subtitle }
  addedAt
`;

export const GetBookmarksForApplicationDocument = graphql(`
  query GetBookmarksForApplication($applicationUuid: GUID!) {
    getAllBookmarksForAppIdentity(applicationUuid: $applicationUuid) { ${bookmarkFields} }
  }
`);

export const AddBookmarkDocument = graphql(`
  mutation AddBookmark($bookmark: BookmarkInput!) {
    createBookmark(bookmark: $bookmark) { ${bookmarkFields} }
  }
`);

export const RemoveBookmarkDocument = graphql(`
  mutation RemoveBookmark($id: String!) {
    deleteBookmark(id: $id) {
      ... on Bookmark { id }
      removed
    }
  }
`);

/**
 * One element of the list query's result. It is derived from the query, so a change to
 * `bookmarkFields` reaches this type too.
 */
export type Bookmark = ResultOf<
  typeof GetBookmarksForApplicationDocument
>['getAllBookmarksForAppIdentity'][number];

/** Answered by the client's resolver, since the server's schema has no such field. */
export const GetBookmarkDocument = graphql(`
  query GetBookmark($itemUuid: GUID!, $itemFeedGuid: String) {
    getBookmark(itemUuid: $itemUuid, itemFeedGuid: $itemFeedGuid) @client { ${bookmarkFields} }
  }
`) as unknown as TypedDocumentNode<
  { getBookmark: Bookmark | null },
  { itemUuid: string; itemFeedGuid?: string | null }
>;
