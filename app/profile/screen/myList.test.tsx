// Tests My List in the profile screen, on the real store, content and server.
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { getItems } from '@/app/content/item/itemsSlice';
import { BookmarkButtonLarge } from '@/app/design/buttons/BookmarkButtonLarge';
import { BookmarkButtonContainer } from '@/app/giving/bookmarks/BookmarkButtonContainer';
import {
  applicationUuid,
  type MemberApp,
  openMemberApp,
  openMyList,
  pass,
  press,
} from '@/app/giving/memberApp';
import { navigationService } from '@/app/navigation/navigationService';
import { openMyListTab } from '@/app/navigation/openMyListTab';
import { getIdentityKey } from '@/app/services/identity/auth';
import { ItemDao } from '@/app/storage/content/ItemDao';
import { fakeHttp } from '@/platform/http/index.fake';
import { church as lighthouse } from '@/server/churches/lighthouse/church';
import { idOf } from '@/server/content/addresses';
import { createBookmarkId } from '@/server/graphql/bookmarks';
import { membershipOf } from '@/server/graphql/state';

// Runs My List end to end in an app opened by `openMemberApp`: sign in, open the list, then
// compare the cards on screen with the operations the app has sent. Failures come from
// `world.switches.graphql` or from a replaced `fakeHttp.answer`, and have to be in place before
// `signIn` so that the first fetch of the bookmarks meets them. The list's measuring is replaced
// by `flashListLayout`, since no native layout runs here. Its factory loads the module itself
// because Jest hoists `jest.mock` above the imports.
jest.mock(
  '@shopify/flash-list/dist/recyclerview/utils/measureLayout',
  () => jest.requireActual('@/app/design/lists/flashListLayout').flashListLayout,
);

// Fake timers switched on during a test would otherwise carry over into the next one.
afterEach(() => jest.useRealTimers());

/**
 * Lets a test press "Add bookmark" without opening an item's own screen. The talk isn't among the
 * six bookmarks the server starts with, so adding it makes seven.
 */
const NewTalk = () => (
  <BookmarkButtonContainer
    applicationUuid={applicationUuid}
    inputs={{ target: { itemUuid: idOf('talk'), containerUuid: idOf('list') }, snapshot: { title: 'Talk' } }}
    renderButton={button => <BookmarkButtonLarge {...button} />}
  />
);

/**
 * `prepare` runs after the sign-in, because it may need the user's identity key, and before the
 * list opens, so that its cards are built from the prepared data.
 */
async function openHannahsList(prepare: (app: MemberApp) => Promise<void> = async () => {}) {
  const app = await openMemberApp({ hasFullContent: true });
  await app.signIn();
  await prepare(app);
  await openMyList();
  await press('OK');
  return app;
}

/**
 * The async `act` lets promises started by the press settle, and the time that passes afterwards
 * lets delayed work finish before anything is asserted.
 */
async function tap(element: ReactTestInstance) {
  await act(async () => fireEvent.press(element));
  await pass(1000);
}
const selectTab = (name: string) => tap(screen.getByRole('tab', { name }));
const failed = "Your bookmarks couldn't be loaded.";
/**
 * Each card has one "Share". `getAllByText` throws when there is none, so an empty list fails the
 * test rather than counting as 0.
 */
const countCards = () => screen.getAllByText('Share').length;
/**
 * Operations are logged with the user's name in front, so only the end of the string is compared.
 */
const countRemovals = ({ getOperations }: MemberApp) =>
  getOperations().filter(operation => operation.endsWith('RemoveBookmark')).length;

test('a bookmark that is switched off stays until the tab changes, and can come back', async () => {
  const app = await openHannahsList();
  const [first, second] = screen.getAllByRole('button', { name: 'Remove' });
  fireEvent.press(first!);
  fireEvent.press(second!);
  // Both cards are still in place and now offer "Add", so index 1 is the second card. Undoing it
  // leaves one pending removal: six cards and nothing sent now, one removal and five cards after
  // the tab has changed.
  fireEvent.press(screen.getAllByRole('button', { name: 'Add' })[1]!);
  await pass(1000);
  expect([countCards(), countRemovals(app)]).toEqual([6, 0]);

  await selectTab('MY GIVING');
  expect(countRemovals(app)).toBe(1);
  await selectTab('MY LIST');
  expect(countCards()).toBe(5);
  expect(screen.queryByText('A seating plan')).toBeNull();
});

test('a fetch that fails holds back neither a new bookmark nor the list', async () => {
  const app = await openMemberApp({ own: { layers: { overApp: NewTalk } } });
  // Only the calls made while signing in fail. The switch is cleared before the button is pressed,
  // so the new bookmark reaches a working server.
  app.world.switches.graphql = 'failCalls';
  await app.signIn();
  app.world.switches.graphql = null;
  await press('Add bookmark');
  // The order matters: the bookmark is sent first and the list is fetched after it, so the answer
  // can hold the six old bookmarks and the new one.
  expect(app.getOperations().slice(-2)).toEqual([
    'Hannah Marsh: AddBookmark',
    'Hannah Marsh: GetBookmarksForApplication',
  ]);
  await openMyList();
  expect(countCards()).toBe(7);
});

// The last two answers have status 200 and no `errors`, so only the shape of their data gives them
// away.
test.each([
  ['fails', { status: 503 }],
  ['is refused', { status: 200, body: { errors: [{ message: 'Refused' }] } }],
  ['gives a text', { status: 200, body: { data: { getAllBookmarksForAppIdentity: 'Closed' } } }],
  [
    'gives half a bookmark',
    { status: 200, body: { data: { getAllBookmarksForAppIdentity: [{ id: 'a' }] } } },
  ],
])('a fetch that %s isn’t told as an empty list, and can be repeated', async (_, failure) => {
  const app = await openMemberApp();
  const { answer } = fakeHttp;
  // Only GraphQL requests get the failure. The rest still go to the kept `answer`, which the
  // sign-in and the content need, and which is put back before the retry.
  fakeHttp.answer = request => (request.url.endsWith('/graphql') ? failure : answer(request));
  await app.signIn();
  await openMyList();
  await press('OK');
  // Matches `patience` in `useMyListBookmarks`, after which an empty list that is still loading
  // counts as failed.
  await pass(10_000);
  expect(screen.getByText(failed)).toBeOnTheScreen();
  fakeHttp.answer = answer;
  await press('Try again');
  expect([screen.queryByText(failed), countCards()]).toEqual([null, 6]);
});

test('a new bookmark alone isn’t told as the whole list while the server fails', async () => {
  const app = await openMemberApp({ own: { layers: { overApp: NewTalk } } });
  app.world.switches.graphql = 'failCalls';
  await app.signIn();
  await press('Add bookmark');
  await openMyList();
  await press('OK');
  await pass(10_000);
  const othersFailed = "Your other bookmarks couldn't be loaded.";
  // One entry against one unsent `AddBookmark` (1 <= 1) means that nothing from the server is
  // known yet, so the card is shown together with the message. After the retry there are seven
  // entries and the message goes.
  expect([countCards(), screen.queryAllByText(othersFailed).length]).toEqual([1, 1]);
  app.world.switches.graphql = null;
  await press('Try again');
  await pass(1000);
  expect([countCards(), screen.queryAllByText(othersFailed).length]).toEqual([7, 0]);
});

test('an item that the church has withdrawn leaves the list; one with a new uuid still opens', async () => {
  const app = await openHannahsList();
  await tap(screen.getByText('The weather glass'));
  expect(screen.getByText("Oops, this content can't be found")).toBeOnTheScreen();
  await press('OK');
  await pass(1000);
  // Here the removal is sent once the message is confirmed, without waiting for a change of tab.
  expect([countCards(), countRemovals(app)]).toEqual([5, 1]);

  await tap(screen.getByText('Up to the neck'));
  // The route must carry the uuid that the item has in the content now, not the one saved in the
  // bookmark.
  const uuid = idOf('lighthouse', 'item', 'Up to the neck');
  expect(navigationService.getCurrentRoute()?.params).toMatchObject({ container: { uuid } });
});

test('a toast opens My List from the player over the tabs, and from another tab of the profile', async () => {
  const app = await openMemberApp();
  const openFromToast = async () => {
    // `void` drops the thunk's result, so `act` doesn't wait for it; the second that passes next
    // covers the navigation.
    await act(async () => void app.dispatch(openMyListTab('AudioDownloadToast')));
    await pass(1000);
    expect(screen.getByRole('tab', { name: 'MY LIST', selected: true })).toBeOnTheScreen();
  };
  await act(async () => navigationService.navigate('AudioPlayer'));
  await openFromToast();
  await selectTab('MY GIVING');
  await openFromToast();
});

test('only the items of rendered cards are loaded', async () => {
  const app = await openHannahsList(async ({ world, getState }) => {
    const items = await new ItemDao().executeSQL('SELECT uuid FROM items LIMIT 100');
    const application = { id: idOf('lighthouse') };
    // Replaces the user's bookmarks with up to 100 real items. Their uuids come from the app's own
    // database, so each card can find its item.
    membershipOf(world, getIdentityKey(getState()), lighthouse).bookmarks = (items as { uuid: string }[]).map(
      ({ uuid: itemUuid }) => ({
        id: createBookmarkId(application.id, { itemUuid }),
        application,
        addedAt: new Date().toISOString(),
        target: { itemUuid, containerUuid: idOf('list') },
        snapshot: { title: 'Talk' },
      }),
    );
  });
  const loaded = Object.keys(getItems(app.getState())).length;
  // Without the lower bound the test would also pass if no item were loaded at all.
  expect(loaded).toBeGreaterThan(0);
  expect(loaded).toBeLessThan(50);
});
