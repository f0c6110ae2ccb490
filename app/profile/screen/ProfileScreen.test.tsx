// Tests the profile screen inside the app's real navigators and store.
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { takeEvery } from 'typed-redux-saga';
import { Analytics } from '@/app/core/analytics/analytics';
import { supportedFeatures } from '@/app/core/config/capabilities';
import { networkStatusChange } from '@/app/core/store/global';
import { flushBookmarks } from '@/app/giving/bookmarks/bookmarks';
import { initSettings } from '@/app/lifecycle/church/initSettings';
import { getBadgeCount, setBadgeCount } from '@/app/messages/inbox/messages';
import { navigationService } from '@/app/navigation/navigationService';
import type { Routes } from '@/app/navigation/routes';
import { openWelcomeModal } from '@/app/profile/modal';
import { defaultProfile, saveProfile } from '@/app/profile/profile';
import { getCreateProfileSource, getProfilePromptShownTimes } from '@/app/profile/user';
import { openApp, publish } from '@/app/shell/navigators/openApp';
import type { Tenant } from '@/app/tenant/record';
import { fakeAppState } from '@/platform/appState/index.fake';
import { Text } from '@/platform/ui/text';
import { list, page } from '@/server/content/source';

const everything = ['APP_PN_BASIC', 'APP_MY_LIST', 'APP_MY_GIVING'];
const hannah = { ...defaultProfile, uuid: 'a', firstName: 'Hannah', lastName: 'Marsh', isAnonymous: false };
const Modal = () => <Text>Modal</Text>;

/** Starts offline, so that no service is asked. */
async function start(entitlements = everything) {
  publish([list('Talks', {}, [page('One', {})])], { profile: true, has: ['my giving'] });
  const onFlush = jest.fn();
  const saveEvent = jest.spyOn(Analytics, 'saveEvent');
  function* watchFlushes() {
    yield* takeEvery(flushBookmarks.type, onFlush);
  }
  const app = openApp(
    {
      sagas: [watchFlushes],
      containers: { default: () => null },
      modals: { ProfileEdit: Modal, SignInModal: Modal, ProfilePromptModal: Modal },
    },
    { organization: { entitlements: entitlements.map(key => ({ key })) } } as Partial<Tenant>,
  );
  await app.loadTabs();
  const getViewedTabs = () =>
    saveEvent.mock.calls.flatMap(([{ event, attributes }]) =>
      event === 'ProfileTabViewed' ? [attributes?.Source] : [],
    );
  return { ...app, onFlush, getViewedTabs };
}

async function openProfile(params?: Routes['ProfileScreen']) {
  await act(async () => navigationService.navigate('ProfileScreen', params));
  await screen.findByTestId('profileView', { includeHiddenElements: true });
}

const press = (role: string, name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole(role, { name })));
const getTabTitles = () =>
  screen.queryAllByText(/^(NOTIFICATIONS|MY LIST|MY GIVING)$/).map(it => it.props.children);
const getRoute = () => navigationService.getCurrentRoute()?.name;

afterEach(() => jest.restoreAllMocks());

test.each([
  [everything, ['NOTIFICATIONS', 'MY LIST', 'MY GIVING'], ['NOTIFICATIONS']],
  [['APP_PN_BASIC'], ['NOTIFICATIONS'], ['NOTIFICATIONS']],
  [[], [], []],
])('an offline start entitled to %j shows %j', async (entitlements, titles, viewed) => {
  const app = await start(entitlements);
  await openProfile();
  expect(screen.getByText(/^Good /)).toBeOnTheScreen();
  expect([getTabTitles(), app.getViewedTabs()]).toEqual([titles, viewed]);
});

test('a tab key selects its tab once; only a press flushes, is tracked and clears the badge', async () => {
  const app = await start();
  await openProfile({ tabKey: 'MY_LIST' });
  act(() => void app.dispatch(setBadgeCount(12)));
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('MY LIST');
  expect(screen.getByRole('tab', { name: /NOTIFICATIONS/ })).toHaveTextContent(/9\+/);
  expect(app.onFlush).not.toHaveBeenCalled();

  await press('tab', 'MY GIVING');
  await act(() => app.dispatch(initSettings()));
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('MY GIVING');
  expect(getBadgeCount(app.getState())).toBe(12);

  await press('tab', /NOTIFICATIONS/);
  expect(getBadgeCount(app.getState())).toBe(0);
  expect(app.getViewedTabs().slice(1)).toEqual(['MY_GIVING', 'NOTIFICATIONS']);
  expect(app.onFlush).toHaveBeenCalledTimes(2);
});

test('bookmarks are flushed once each time that the screen or the app is left', async () => {
  const app = await start();
  await openProfile();
  for (const state of ['background', 'active'] as const) await act(async () => fakeAppState.change(state));
  expect(app.onFlush).toHaveBeenCalledTimes(1);
  app.onFlush.mockClear();
  await press('button', 'Settings icon');
  expect(app.onFlush).toHaveBeenCalledTimes(1);
  await act(async () => navigationService.goBack());
  await act(async () => navigationService.goBack());
  await waitFor(() =>
    expect(screen.queryByTestId('profileView', { includeHiddenElements: true })).toBeNull(),
  );
  expect(app.onFlush).toHaveBeenCalledTimes(2);
});

test('the pictures open the sign-in or the editor, once in three seconds and never offline', async () => {
  const app = await start([]);
  await openProfile();
  await press('button', 'Cover photo');
  expect(getRoute()).toBe('ProfileScreen');
  expect(screen.getByText('Connect to the internet to sign in')).toBeOnTheScreen();
  expect(screen.getByText('No Internet Connection')).toBeOnTheScreen();

  let now = Date.now();
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  await act(async () => void app.dispatch(networkStatusChange(true)));
  await press('button', 'Cover photo');
  expect(getRoute()).toBe('SignInModal');
  await act(async () => navigationService.goBack());
  now += 1000;
  await press('button', 'Your picture');
  expect(getRoute()).toBe('ProfileScreen');

  act(() => void app.dispatch(saveProfile(hannah)));
  await press('button', 'Your picture');
  expect(getRoute()).toBe('ProfileEdit');
});

test('a welcome waits for the profile screen, and OK closes it', async () => {
  const app = await start([]);
  act(() => {
    app.dispatch(saveProfile(hannah));
    app.dispatch(openWelcomeModal());
  });
  await openProfile();
  expect(screen.getByText('Welcome back, Hannah!')).toBeTruthy();
  await press('button', 'OK');
  await waitFor(() => expect(screen.queryByText('Welcome back, Hannah!')).toBeNull());
  expect(screen.getByText('Connect to the internet to edit your profile')).toBeOnTheScreen();
});

test('a welcome that comes after the sign-out greets nobody', async () => {
  const app = await start([]);
  act(() => void app.dispatch(openWelcomeModal()));
  await openProfile();
  expect(screen.queryByText(/^Welcome/)).toBeNull();
});

test('on an iPhone, the header shows the cover through, and is a title bar once that has been scrolled away', async () => {
  jest.spyOn(supportedFeatures, 'SVG_ICON_FONT').mockReturnValue(false);
  await start();
  await openProfile();
  const hasTitleAt = async (y: number) => {
    const nativeEvent = { contentOffset: { x: 0, y }, contentSize: {}, layoutMeasurement: {} };
    await act(async () => fireEvent.scroll(screen.getByText('NOTIFICATIONS'), { nativeEvent }));
    return screen.queryByText('Profile') !== null;
  };
  expect([await hasTitleAt(20), await hasTitleAt(200), await hasTitleAt(20)]).toEqual([false, true, false]);
});

test('after 30 days a signed-out user gets the prompt, and the showing is counted', async () => {
  const app = await start([]);
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 31 * 24 * 3_600_000);
  await openProfile();
  const state = app.getState();
  expect([getRoute(), getProfilePromptShownTimes(state), getCreateProfileSource(state)]).toEqual([
    'ProfilePromptModal',
    1,
    'profile_prompt',
  ]);
});
