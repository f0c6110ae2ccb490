// Tests "About this app" and the general settings, which a church's content can open too.
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { navigationService } from '@/app/navigation/navigationService';
import { listId, openApp, publish } from '@/app/shell/navigators/openApp';
import { fakeAlert } from '@/platform/alert/index.fake';
import { fakeClipboard } from '@/platform/clipboard/index.fake';
import { fakeDevice } from '@/platform/device/index.fake';
import { fakeKeepAwake } from '@/platform/keepAwake/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { fakePosition } from '@/platform/position/index.fake';
import { fakeShell } from '@/platform/shell/index.fake';
import { list, page } from '@/server/content/source';

/**
 * Starts the whole app with a small list of talks, then opens the page as an item of that list,
 * the way a church's content would.
 */
async function open(type: 'diagnostics' | 'settings', diskError?: Error) {
  publish([list('Talks', {}, [page('One', {}), page('Two', {})])]);
  await openApp({ containers: { default: () => null } }).loadTabs();
  fakeKeyValue.entries.set('DEVICE_UUID', 'phone-1').set('APP_VERSION', '1.0.0');
  // Set after the tabs have loaded, so that a broken disk affects the page and not the start of
  // the app. Without an error, this is undefined and reads work.
  fakeKeyValue.failing.getItem = diskError;
  await act(async () => navigationService.open(listId('Talks'), { uuid: 'facts', name: 'Facts', type }));
}

/**
 * The async `act` lets the promises that a press starts, such as copying, go on before the test
 * looks at the result.
 */
const press = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));

// The fakes are shared by all tests in this file, so a denied permission or a failing clipboard
// would otherwise carry over.
afterEach(() => {
  for (const fake of [
    fakeAlert,
    fakeClipboard,
    fakeDevice,
    fakeKeepAwake,
    fakeKeyValue,
    fakePosition,
    fakeShell,
  ]) {
    fake.reset();
  }
});

test('the facts are copied one by one or all together, and name the bundle that waits for a restart', async () => {
  fakeShell.nextBundle = '1.0.1';
  await open('diagnostics');
  // The last of the facts; once it is there, the rows can be pressed.
  await screen.findByText('Location Services');
  // Matched by its beginning, since the name of the button goes on after the label.
  await press(/^App Version/);
  expect(fakeClipboard.text).toBe('App Version : 1.0.0');
  expect(fakeAlert.toasts).toHaveLength(1);
  await press('Copy Information');
  // Each fact ends with a line break, so splitting nine facts gives ten parts, the last one empty.
  expect(fakeClipboard.text?.split('\n')).toEqual([
    'Device UUID : phone-1',
    'Device Details : Android 33',
    'Notifications : Unavailable',
    'App Version : 1.0.0',
    'Bundle Version : 1.0.0 (update to 1.0.1 available on restart)',
    'Shell Version : 1.0.0',
    'Shell Capability Version : 21',
    'Database Version : 1',
    'Location Services : Available',
    '',
  ]);
});

test('what cannot be read is unavailable and hides nothing else; a refused copy is not confirmed', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  fakePosition.permission = 'denied';
  // An empty name means that no bundle is waiting, so the copied version below has no note about a
  // restart.
  fakeShell.nextBundle = '';
  await open('diagnostics', new Error('The disk is broken'));
  await screen.findByText('Location Services');
  expect(screen.getAllByText('Unavailable')).toHaveLength(4);
  // Showing that the location is unavailable must not itself ask for anything.
  expect(fakePosition.asked).toEqual([]);
  await press(/^Bundle Version/);
  expect(fakeClipboard.text).toBe('Bundle Version : 1.0.0');

  // Clears the toast of the copy that worked, so that the empty list below speaks for the refused
  // one alone.
  fakeAlert.reset();
  fakeClipboard.failure = new Error('No access');
  await press('Copy Information');
  expect(fakeAlert.toasts).toEqual([]);
});

test('"Keep Awake" holds, and the versions are copied', async () => {
  await open('settings');
  // Looks the switch up on each call, so that the check after the press sees its current state.
  const keepAwake = () => screen.getByRole('switch', { name: 'Keep Awake' });
  await waitFor(() => screen.getByText('App Version: '));
  act(() => fireEvent.press(keepAwake()));
  expect(keepAwake()).toBeChecked();
  expect(fakeKeepAwake.isKeptOn).toBe(true);
  // Several versions are "1.0.0", and a query for a single match would fail.
  await screen.findAllByText('1.0.0');
  await press(/^Db Version/);
  await press('COPY');
  expect(fakeClipboard.text).toBe(
    'App Version: 1.0.0\nShell Version: 1.0.0\nBundle Version: 1.0.0\nDb Version: 1\n',
  );
  // The label ends with a space of its own, as in "App Version: ", which is why two spaces come
  // before "Copied".
  expect(fakeAlert.toasts).toEqual(['Db Version:  Copied', 'All Copied']);
});
