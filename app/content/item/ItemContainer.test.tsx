// The item screen inside the whole app, with real content and user databases.
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { settled } from '@/app/lists/settled.fake';
import { navigationService } from '@/app/navigation/navigationService';
import { openApp, publish } from '@/app/shell/navigators/openApp';
import { ContainerChildrenDao } from '@/app/storage/content/ContainerChildrenDao';
import { initUserData, resetUserDataMigration } from '@/app/storage/userData/initUserData';
import { newDbApplied } from '@/app/tenant/contentDb';
import { fakeAnalytics } from '@/platform/analytics/index.fake';
import { fakeAppState } from '@/platform/appState/index.fake';
import { fakeSqlite } from '@/platform/sqlite/index.fake';
import { fakeWebView } from '@/platform/ui/webView/index.fake';
import { type Item, list, page } from '@/server/content/source';

jest.mock(
  '@shopify/flash-list/dist/recyclerview/utils/measureLayout',
  () => jest.requireActual('@/app/design/lists/flashListLayout.fake').flashListLayout,
);

const seeds = (text: string) =>
  page('Seeds', {
    text,
    article: 'Some *formatted* words',
    fillIn: 'A [seed] grows',
    notes: true,
    watch: true,
  });

const others = [page('Rain', { text: 'Wet' }), page('Sun', { text: 'Dry' })];

const publishTalks = (...talks: Item[]) =>
  publish([
    list('Talks', { more: 'Also heard' }, [...talks, ...others]),
    list('About', {}, [page('Us', { text: 'Our story' })]),
  ]);

async function start() {
  publishTalks(seeds('Why we sow'));
  resetUserDataMigration();
  await initUserData();
  fakeAppState.reset();
  fakeWebView.reset();
  const app = openApp();
  await app.loadTabs();
  await screen.findByText('Seeds');
  return app;
}

async function press(element: Parameters<typeof fireEvent.press>[0]) {
  fireEvent.press(element);
  await settled();
}

async function openSeeds() {
  await press(screen.getByText('Seeds'));
  await screen.findByText('Why we sow');
  await settled();
}

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation(() => {}));
afterEach(() => jest.restoreAllMocks());

test('a container with a single item shows that item, also after a failed read', async () => {
  await start();
  fakeSqlite.failing.run = new Error('Disk');
  await press(screen.getByLabelText('About'));
  await screen.findByText("This page couldn't be loaded.");
  fakeSqlite.failing = {};
  await press(screen.getByRole('button', { name: 'Try again' }));
  expect(await screen.findByText('Our story')).toBeOnTheScreen();
});

test('typing a note reloads no web view, and the note survives new content', async () => {
  const { dispatch } = await start();
  await openSeeds();
  expect(screen.getByText('ALSO HEARD')).toBeOnTheScreen();
  await waitFor(() => expect(fakeWebView.loads).toHaveLength(2));

  const note = screen.getByLabelText('Notes');
  fireEvent(note, 'focus');
  fireEvent.changeText(note, 'Sow');
  await press(screen.getByRole('button', { name: 'Save' }));
  fireEvent.changeText(note, 'Sow early');
  expect(fakeWebView.loads).toHaveLength(2);

  publishTalks(seeds('Why we reap'));
  act(() => void dispatch(newDbApplied()));
  expect(screen.getByText('Why we sow')).toBeOnTheScreen();
  await screen.findByText('Why we reap');
  expect(screen.getByLabelText('Notes')).toBe(note);
  expect(note).toHaveDisplayValue('Sow early');
});

test('after new content, the related items stay until they are read again', async () => {
  const { dispatch } = await start();
  await openSeeds();
  let finishReading = () => {};
  jest
    .spyOn(ContainerChildrenDao.prototype, 'getRelatedItems')
    .mockReturnValue(new Promise(resolve => (finishReading = () => resolve(undefined))));
  publishTalks(seeds('Why we reap'));
  act(() => void dispatch(newDbApplied()));
  await settled();
  expect(screen.getByText('ALSO HEARD')).toBeOnTheScreen();
  await act(async () => finishReading());
  await screen.findByText('Why we reap');
  expect(screen.queryByText('ALSO HEARD')).toBeNull();
});

test('an item that new content no longer has shows the error state', async () => {
  const { dispatch } = await start();
  await openSeeds();
  publishTalks();
  act(() => void dispatch(newDbApplied()));
  expect(await screen.findByText("This page couldn't be loaded.")).toBeOnTheScreen();
  expect(screen.queryByText('Why we sow')).toBeNull();
});

test('the viewing time includes the video player, and ends in the background or on another screen', async () => {
  const hour = 3_600_000;
  const realNow = Date.now;
  let skipped = 0;
  jest.spyOn(Date, 'now').mockImplementation(() => realNow() + skipped);
  async function after(hours: number, step: () => void) {
    skipped += hours * hour;
    act(step);
    await settled();
  }
  const durations = () =>
    fakeAnalytics.events
      .filter(({ event }) => event === 'ViewItemDuration')
      .map(({ metrics }) => Math.round(Number(metrics?.Duration) / hour));

  await start();
  await openSeeds();
  await after(5, () => fireEvent.press(screen.getByText('WATCH')));
  await waitFor(() => expect(navigationService.getCurrentRoute()?.name).toBe('VideoModalScreen'));
  await after(2, () => navigationService.goBack());
  expect(durations()).toEqual([]);
  await after(5, () => fakeAppState.change('background'));
  await after(20, () => fakeAppState.change('active'));
  await after(3, () => fireEvent.press(screen.getByLabelText('About')));
  expect(durations()).toEqual([12, 3]);
});
