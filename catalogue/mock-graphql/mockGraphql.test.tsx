/*
 * Checks the mock server at two levels: the documents against the schema text, then a rendered
 * story in each state of the "State" knob. The story runs one query that the cache was seeded for
 * and one that must go through the mock link, so each case shows both paths at once. The decorator
 * and the story are registered once, for all cases.
 */
import { useQuery } from '@apollo/client/react';
import { act, render, screen } from '@testing-library/react-native';
import { buildSchema, validate } from 'graphql';
import {
  AddBookmarkDocument,
  GetBookmarkDocument,
  GetBookmarksForApplicationDocument,
  RemoveBookmarkDocument,
} from '@/app/giving/bookmarks/bookmarkDocuments';
import { createCatalogueRoot } from '@/catalogue/engine/createCatalogueRoot';
import { createSession } from '@/catalogue/engine/session';
import { addDecorator, storiesOf } from '@/catalogue/engine/stories';
import { Text } from '@/platform/ui/text';
import { bookmarksSchema } from './bookmarksSchema';
import { clientSetup } from './clientSetup';
import { withMockGraphqlData } from './withMockGraphqlData';

test('the schema knows the app’s documents', () => {
  const schema = buildSchema(bookmarksSchema);
  // `GetBookmarkDocument` is left out because the schema has no `getBookmark` field; its data
  // comes from the seeded cache.
  const documents = [AddBookmarkDocument, GetBookmarksForApplicationDocument, RemoveBookmarkDocument];
  expect(documents.flatMap(document => validate(schema, document))).toEqual([]);
});

function Bookmarks() {
  const seeded = useQuery(GetBookmarkDocument, { variables: { itemUuid: 'a', itemFeedGuid: null } });
  // Not the seeded `applicationUuid`, so the cache can't answer and the query reaches the link.
  const { data, loading, error } = useQuery(GetBookmarksForApplicationDocument, {
    variables: { applicationUuid: 'another' },
  });
  const titles = data?.getAllBookmarksForAppIdentity.map(({ snapshot }) => snapshot.title).join(' and ');
  return (
    <>
      <Text>{seeded.data?.getBookmark?.snapshot.title}</Text>
      <Text>{loading ? 'loading' : (error?.message ?? titles)}</Text>
    </>
  );
}

addDecorator(withMockGraphqlData({ schema: bookmarksSchema, clientSetup }));
storiesOf('Bookmarks').add('All', () => <Bookmarks />);

// Made-up lists have two items and made-up strings are single words, hence "word and word". An
// error counts as loaded too, since the query is no longer waiting.
test.each([
  ['Data', /^\w+ and \w+$/, true],
  ['Loading', 'loading', undefined],
  ['Error', 'Custom GraphQL error', true],
])('in the state "%s" a query gives %s, and what was seeded is there', async (state, text, isLoaded) => {
  // Drops the mark that the case before may have set.
  globalThis.wendrel = {};
  const chosen = { title: 'Bookmarks', story: 'All' };
  const Catalogue = createCatalogueRoot({ session: createSession({ chosen, turned: { State: state } }) });
  render(<Catalogue />);
  expect(await screen.findByText(text)).toBeOnTheScreen();
  expect(screen.getByText(/^The Lamp Room/)).toBeOnTheScreen();
  // `LoadedMark` looks every 50 ms, so this leaves it time to set the mark, or to show that it
  // stays unset.
  await act(() => new Promise(resolve => setTimeout(resolve, 100)));
  expect(globalThis.wendrel?.__STORYLOADED__).toBe(isLoaded);
});
