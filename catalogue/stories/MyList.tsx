/*
 * Shows the personal list in its signed-in and signed-out states, each made by spreading a few
 * changes over a shared fixture. One more story renders the bookmarks list alone, with the same
 * bookmark fixtures and the card handlers it needs.
 */
import { MyBookmarksList } from '@/app/giving/bookmarks/MyBookmarksList';
import { MyList, type MyListProps } from '@/app/giving/bookmarks/MyList';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { bookmarkItems } from '@/catalogue/fixtures/bookmarks';
import { downloadsFixture } from '@/catalogue/fixtures/downloads';
import { cardHandlers, myListFixture } from '@/catalogue/fixtures/myList';
import { CustomColors } from '@/catalogue/support/CustomColors';

/**
 * An explicit undefined still overrides the fixture's bookmarks, whereas a key left out keeps
 * them. Undefined serves both loading and failure, told apart by haveBookmarksFailed, and an empty
 * array means there are none. The "other bookmarks failed" entry pairs the flag with one bookmark.
 */
const variants: Record<string, Partial<MyListProps>> = {
  'Signed out': {},
  'Signed in, with downloads and bookmarks': { signedIn: true },
  'Signed in, with bookmarks and no downloads': { signedIn: true, audioDownloads: [] },
  'Signed in, with download in progress and no bookmarks, ': {
    signedIn: true,
    bookmarks: [],
    audioDownloads: downloadsFixture.slice(2),
  },
  'Signed in, no content': { signedIn: true, bookmarks: [], audioDownloads: [] },
  'Signed in, loading': { signedIn: true, bookmarks: undefined, audioDownloads: [] },
  'Signed in, bookmarks failed': { signedIn: true, bookmarks: undefined, haveBookmarksFailed: true },
  'Signed in, other bookmarks failed': {
    signedIn: true,
    audioDownloads: [],
    bookmarks: bookmarkItems.slice(0, 1),
    haveBookmarksFailed: true,
  },
};

const stories: StoryFunction = storiesOf => {
  for (const [name, changes] of Object.entries(variants)) {
    storiesOf('Components|MyList').add(name, () => <MyList {...myListFixture} {...changes} />);
  }
  storiesOf('Components|Bookmarks').add('Signed in, with bookmarks', () => (
    <MyBookmarksList {...cardHandlers} data={bookmarkItems} appPrimaryColor={CustomColors.TENANT_GREEN} />
  ));
};

export default stories;
