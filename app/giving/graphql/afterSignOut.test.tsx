// Tests on the real store and server that nothing of a user is left, shown or sent after they have signed out.
import { act, screen } from '@testing-library/react-native';
import { getDropdownMessage, networkStatusChange } from '@/app/core/store/global';
import { isSignedIn } from '@/app/core/store/isSignedIn';
import { BookmarkButtonLarge } from '@/app/design/buttons/BookmarkButtonLarge';
import { BookmarkButtonContainer } from '@/app/giving/bookmarks/BookmarkButtonContainer';
import {
  applicationUuid,
  type MemberApp,
  openMemberApp,
  openMyList,
  pass,
  press,
  tobias,
} from '@/app/giving/memberApp';
import * as AuthActions from '@/app/services/identity/authActions';
import { GraphqlCacheDao } from '@/app/storage/userData/GraphqlCacheDao';
import { fakeAlert } from '@/platform/alert/index.fake';
import { fakeHttp } from '@/platform/http/index.fake';
import { fakeUncachedDocuments } from '@/platform/ui/pdf/uncachedDocuments.fake';
import { idOf } from '@/server/content/addresses';
import { setClient } from './client';
import { getTrackedMutations } from './trackedMutations';

jest.mock(
  '@shopify/flash-list/dist/recyclerview/utils/measureLayout',
  () => jest.requireActual('@/app/design/lists/flashListLayout').flashListLayout,
);

beforeEach(fakeAlert.reset);
afterEach(() => jest.useRealTimers());

const talk = {
  target: { itemUuid: idOf('talk'), containerUuid: idOf('list') },
  snapshot: { title: 'Hannah’s own talk' },
};

const Talk = () => (
  <BookmarkButtonContainer
    applicationUuid={applicationUuid}
    inputs={talk}
    renderButton={button => <BookmarkButtonLarge {...button} />}
  />
);

const readStoredCache = async () => (await new GraphqlCacheDao().get('graphql-cache'))?.[0]?.cache ?? '{}';

/** What stops Hannah's request. Each gives what lets it go on after she has left. */
const requests: [name: string, stop: (app: MemberApp) => () => void, isReceived: boolean][] = [
  [
    'is queued offline',
    ({ dispatch }) => {
      dispatch(networkStatusChange(false));
      return () => dispatch(networkStatusChange(true));
    },
    false,
  ],
  [
    'waits for a retry',
    ({ world: { switches } }) => {
      switches.graphql = 'failCalls';
      return () => {
        switches.graphql = null;
      };
    },
    false,
  ],
  [
    'awaits its answer',
    () => {
      const { answer } = fakeHttp;
      let release = () => {};
      const released = new Promise<void>(resolve => {
        release = resolve;
      });
      fakeHttp.answer = async request => {
        const reply = await answer(request);
        if (String(request.body).includes('AddBookmark')) await released;
        return reply;
      };
      return release;
    },
    true,
  ],
];

test.each(requests)(
  'a change that %s ends with the sign-out and leaves nothing',
  async (_, stop, isReceived) => {
    const app = await openMemberApp({ own: { layers: { overApp: Talk } } });
    await app.signIn();
    const goOn = await act(async () => stop(app));
    await press('Add bookmark');
    expect(screen.getByRole('button', { name: 'Remove bookmark' })).toBeOnTheScreen();
    expect(Object.values(getTrackedMutations(app.getState()))).toHaveLength(1);

    fakeUncachedDocuments.removals = 0;
    await act(async () => void app.dispatch(AuthActions.signOut()));
    await pass(5000);
    await act(async () => fakeAlert.press('Sign out'));
    await pass();
    expect(screen.getByRole('button', { name: 'Add bookmark' })).toBeOnTheScreen();
    expect(getTrackedMutations(app.getState())).toEqual({});
    expect(fakeUncachedDocuments.removals).toBe(1);
    expect(await readStoredCache()).toContain('isGivingStatementsSupported');
    expect(await readStoredCache()).not.toContain('title');

    await act(async () => goOn());
    await app.signIn(tobias);
    await press('Agree and continue');
    await pass(600_000);
    expect(screen.getByRole('button', { name: 'Add bookmark' })).toBeOnTheScreen();
    await openMyList();
    expect(screen.getAllByRole('button', { name: 'Remove' })).toHaveLength(2);
    expect(await readStoredCache()).not.toContain('Hannah');
    expect(getDropdownMessage(app.getState())).not.toContain('bookmark');
    const changes = app.getOperations().filter(operation => operation.endsWith('AddBookmark'));
    expect(changes).toEqual(isReceived ? ['Hannah Marsh: AddBookmark'] : []);
  },
);

test('a sign-out sends what waits, and asks about what the server doesn’t take', async () => {
  const app = await openMemberApp({ own: { layers: { overApp: Talk } } });
  await app.signIn();
  const { switches } = app.world;
  switches.graphql = 'failCalls';
  await press('Add bookmark');
  const signOut = () => act(async () => void app.dispatch(AuthActions.signOut()));
  for (const stay of [() => fakeAlert.press('Cancel'), fakeAlert.dismiss]) {
    await signOut();
    await pass(5000);
    expect(fakeAlert.shown).toMatchObject([{ title: "Some bookmarks weren't saved." }]);
    await act(async () => stay());
    await pass();
    expect(isSignedIn(app.getState())).toBe(true);
    expect(Object.values(getTrackedMutations(app.getState()))).toHaveLength(1);
  }

  switches.graphql = null;
  await signOut();
  await pass();
  expect([fakeAlert.shown, isSignedIn(app.getState())]).toEqual([[], false]);
  expect(app.getOperations()).toContain('Hannah Marsh: AddBookmark');
});

test('a press that still waits for the client ends with the sign-out, too', async () => {
  const app = await openMemberApp({ own: { layers: { overApp: Talk } } });
  await app.signIn();
  await act(async () => setClient(undefined));
  await press('Add bookmark');
  await act(async () => void app.dispatch(AuthActions.signOut()));
  await app.signIn(tobias);
  await press('Agree and continue');
  await pass(1000);
  expect(app.getOperations().filter(operation => operation.endsWith('AddBookmark'))).toEqual([]);
});

test('what can’t be removed from the phone isn’t shown to the next user', async () => {
  const app = await openMemberApp({ own: { layers: { overApp: Talk } } });
  await app.signIn();
  await press('Add bookmark');
  await pass(1000);
  const fullDisk = jest.spyOn(GraphqlCacheDao.prototype, 'set').mockResolvedValue(undefined);
  await act(async () => void app.dispatch(AuthActions.signOut()));
  await pass();
  expect(await readStoredCache()).toContain('Hannah');

  app.world.switches.graphql = 'failCalls';
  await app.signIn(tobias);
  await press('Agree and continue');
  expect(screen.getByRole('button', { name: 'Add bookmark' })).toBeOnTheScreen();
  fullDisk.mockRestore();
});
