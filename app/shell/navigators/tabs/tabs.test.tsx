import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { getActiveTabRoute } from '@/app/navigation/navigation';
import { navigationService } from '@/app/navigation/navigationService';
import { defaultProfile, saveProfile } from '@/app/profile/profile';
import { listId, openApp, publish } from '@/app/shell/navigators/openApp';
import { fakeAppearance } from '@/platform/appearance/index.fake';
import { fakeShell } from '@/platform/shell/index.fake';
import { Text } from '@/platform/ui/text';
import { list, page } from '@/server/content/source';

const pages = [page('One', {}), page('Two', {})];

const Screen = ({ name, type }: ContainerProps) => <Text>{`${type} of ${name}`}</Text>;
const own = { containers: { default: Screen, filter: Screen, map: Screen } };

async function open() {
  publish([list('Talks', { corner: 'filter' }, pages), list('About', {}, pages)], { profile: true });
  const app = openApp(own);
  await app.loadTabs();
  return app;
}

afterEach(() => jest.useRealTimers());

const pressButton = (name: string) =>
  act(async () => fireEvent.press(screen.getAllByRole('button', { name }).at(-1)!));

test('the filters of a tab’s list open above it, once, and lead back to it', async () => {
  await open();
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull();
  const filter = screen.getByRole('button', { name: 'Filter' });
  await act(async () => {
    fireEvent.press(filter);
    fireEvent.press(filter);
  });
  await screen.findByText('filter of Filter');
  expect(navigationService.getCurrentRoute()?.name).toBe(listId('Talks'));
  await pressButton('Back');
  await waitFor(() => expect(screen.queryByText('filter of Filter')).toBeNull());
});

test('a screen without tabs hides them, and each tab keeps what is open in it', async () => {
  const app = await open();
  await act(async () => navigationService.navigate('SettingsScreen'));
  expect(screen.queryByText('About')).toBeNull();
  await act(async () => navigationService.navigateToTab(listId('About')));
  expect(screen.getByText('Talks')).toBeVisible();
  await waitFor(() => expect(getActiveTabRoute(app.getState())).toBe(listId('About')));
  await act(async () => fireEvent.press(screen.getByText('Talks')));
  expect(navigationService.getCurrentRoute()?.name).toBe('SettingsScreen');
});

test('what this version doesn’t know can be had by a restart when a newer one waits', async () => {
  fakeShell.nextBundle = '2';
  await open();
  await act(async () => navigationService.open(listId('Talks'), { uuid: 'x', type: 'prayer_wall' }));
  fireEvent.press(await screen.findByText('RESTART APP NOW'));
  expect(fakeShell.asked).toContainEqual(['reloadBundle', '2']);
});

test('a giving tab without a page says so', async () => {
  await open();
  await act(async () => navigationService.open(listId('Talks'), { uuid: 'x', type: 'give' }));
  await screen.findByText('App content temporarily unavailable');
});

test('the profile button is pointed at once, on the first screen', async () => {
  // The cue leaves by itself after five seconds.
  jest.useFakeTimers();
  const cue = 'Sign in to manage your profile';
  const app = await open();
  await screen.findByText(cue);
  await act(async () => fireEvent.press(screen.getByText('About')));
  await waitFor(() => expect(screen.queryByText(cue)).toBeNull());
  await act(async () => fireEvent.press(screen.getByText('Talks')));
  fireEvent.press(await screen.findByText(cue));
  expect(screen.queryByText(cue)).toBeNull();
  expect(app.getState().user.hasSeenProfileCue).toBe(true);
});

test('the profile cue doesn’t ask a member to sign in', async () => {
  jest.useFakeTimers();
  const app = await open();
  await screen.findByText(/^Sign in to/);
  await act(async () => app.dispatch(saveProfile({ ...defaultProfile, isAnonymous: false })));
  expect(screen.queryByText(/^Sign in to/)).toBeNull();
});

test('a drag closes the profile cue, and still reaches the screen', async () => {
  jest.useFakeTimers();
  await open();
  await screen.findByText(/^Sign in to/);
  const { onMoveShouldSetResponderCapture } = screen.getByTestId('tabNavigator').props;
  act(() => expect(onMoveShouldSetResponderCapture()).toBe(false));
  expect(screen.queryByText(/^Sign in to/)).toBeNull();
});

test('the status bar is a shade darker than the church’s title bar', async () => {
  publish([list('Talks', {}, pages)], { colour: '#336699' });
  await openApp(own).loadTabs();
  expect(fakeAppearance.statusBar).toMatchObject({ color: '#2c5986', style: 'light' });
});
