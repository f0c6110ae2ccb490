/*
 * Writes query results straight into the cache, so that these queries have data even while the
 * mock link never answers.
 */
import {
  GetBookmarkDocument,
  GetBookmarksForApplicationDocument,
} from '@/app/giving/bookmarks/bookmarkDocuments';
import { bookmark } from '@/catalogue/fixtures/bookmarks';
import { applicationUuid, type MockOptions } from './useMockGraphqlClient';

/** The item "a" is bookmarked, and the church's list is empty. */
export const clientSetup: MockOptions['clientSetup'] = ({ cache }) => {
  // Variables are part of the cache key, so a query must pass the same ones, the null included.
  cache.writeQuery({
    query: GetBookmarkDocument,
    variables: { itemUuid: 'a', itemFeedGuid: null },
    data: { getBookmark: bookmark },
  });
  cache.writeQuery({
    query: GetBookmarksForApplicationDocument,
    variables: { applicationUuid },
    data: { getAllBookmarksForAppIdentity: [] },
  });
};
