// Plays the start of the app as its owner sees it.
import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { fakeAppearance } from '../../../platform/appearance/index.fake';
import { fakeAppState } from '../../../platform/appState/index.fake';
import { fakeCrash } from '../../../platform/crash/index.fake';
import { fakeDevice } from '../../../platform/device/index.fake';
import { host } from '../../../platform/host';
import type { HostEvents } from '../../../platform/host/types';
import { fakeKeyValue } from '../../../platform/keyValue/index.fake';
import { fakeNetwork } from '../../../platform/network/index.fake';
import { onlyTab } from '../../../platform/onlyTab';
import { fakeOrientation } from '../../../platform/orientation/index.fake';
import { fakeShell } from '../../../platform/shell/index.fake';
import { Text } from '../../../platform/text';
import { fakeUserDefaults } from '../../../platform/userDefaults/index.fake';
import { AppEntry } from './AppEntry';
import { RootLoader } from './RootLoader';

// Reading all of the app for the first time takes longer than a test waits.
beforeAll(() => import('./AppRoot'), 60_000);

beforeEach(() => {
  for (const fake of [fakeKeyValue, fakeShell, fakeNetwork, fakeAppState, fakeCrash, fakeDevice])
    fake.reset();
  fakeUserDefaults.reset();
  fakeOrientation.reset();
  fakeAppearance.reset();
});

async function startApp() {
  render(<AppEntry />);
  await screen.findByText('Playback speed');
}

test('after the spinner comes the first screen, and the chosen speed outlives a restart', async () => {
  render(<AppEntry />);
  expect(screen.getByLabelText('Loading')).toBeVisible();
  await screen.findByText('Playback speed');
  expect(screen.getByRole('radio', { name: '1×' })).toBeChecked();
  expect(fakeShell.asked).toEqual([['invalidateBundle'], ['validateBundle']]);
  expect(fakeKeyValue.entries.get('APP_VERSION')).toBe('1.0.0');

  await userEvent.press(screen.getByRole('radio', { name: '1.5×' }));
  act(() => fakeAppState.change('background'));
  await act(async () => {});
  screen.unmount();
  fakeAppState.reset();

  await startApp();
  expect(screen.getByRole('radio', { name: '1.5×' })).toBeChecked();
  expect(screen.getByRole('radio', { name: '1×' })).not.toBeChecked();
});

test('it says which phone and build this is, and whether it is online', async () => {
  await startApp();
  for (const text of ['Android 13', 'Production', 'On', 'Online'])
    expect(screen.getByText(text)).toBeVisible();
  act(() => fakeNetwork.connect(false));
  expect(screen.getByText('Offline')).toBeVisible();
});

const reports: { [Name in keyof HostEvents]?: [payload: HostEvents[Name], texts: string[]][] } = {
  url: [[{ url: 'app://meadow' }, ['Link opened', 'app://meadow']]],
  gcm_message_received: [
    [
      { message_uuid: 'm1', background: true, deep_link: 'app://x' },
      ['Notification opened', 'm1', 'app://x'],
    ],
    [{ message_uuid: 'm2', background: false }, ['m2', 'None']],
  ],
  fetch_pending_messages: [[{ pending_messages: 'm3,m4' }, ['2 messages delivered', 'm3', 'm4']]],
};

test('what the host reports last is shown with what it carried', async () => {
  await startApp();
  expect(screen.getByText(/^Nothing yet/)).toBeVisible();
  for (const [name, cases] of Object.entries(reports)) {
    for (const [payload, texts] of cases) {
      act(() => host.emit(name as keyof HostEvents, payload as never));
      for (const text of texts) expect(screen.getByText(text)).toBeVisible();
    }
  }
  act(() => fakeAppState.change('background'));
  act(() => fakeAppState.change('active'));
  expect(screen.getByText('App back on the screen')).toBeVisible();
});

test.each([
  ['green', true],
  ['grey', true],
  ['nothing set', false],
  ['unreadable colour', false],
])('the church look "%s" follows a dark phone: %s', async (look, follows) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  await startApp();
  const text = () => StyleSheet.flatten(screen.getByText('Playback speed').props.style).color;
  await userEvent.press(screen.getByRole('radio', { name: look }));
  expect(screen.getByRole('radio', { name: look })).toBeChecked();
  const onLight = text();
  act(() => fakeAppearance.choose('dark'));
  expect(text() !== onLight).toBe(follows);
  warn.mockRestore();
});

test('an alert lies over the screen until it is closed', async () => {
  await startApp();
  await userEvent.press(screen.getByRole('button', { name: 'Alert' }));
  expect(screen.getByRole('alert')).toBeVisible();
  await userEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(screen.queryByRole('alert')).toBeNull();
});

test('an iPhone stays upright and learns the versions', async () => {
  fakeDevice.set({ os: 'ios', osVersion: 17, systemVersion: '17.5' });
  await startApp();
  expect(screen.getByText('iOS 17.5')).toBeVisible();
  await act(async () => {});
  expect(fakeOrientation.isLocked).toBe(true);
  expect(fakeUserDefaults.entries).toEqual({
    shell_version: '1.0.0',
    app_version: '1.0.0',
    bundle_version: '1.0.0',
  });
});

test('while another tab has the app, nothing is read', async () => {
  let release = () => {};
  const wait = jest.spyOn(onlyTab, 'wait').mockImplementation(onWaiting => {
    onWaiting?.();
    return new Promise(resolve => {
      release = resolve;
    });
  });
  render(<AppEntry />);
  expect(await screen.findByText('The app is open in another tab.')).toBeVisible();
  expect(fakeKeyValue.asked).toEqual([]);
  wait.mockRestore();
  release();
  expect(await screen.findByText('Playback speed')).toBeVisible();
});

test('code that could not be fetched can be asked for again', async () => {
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({ default: () => <Text>Here it is</Text> });
  render(<RootLoader load={load} />);
  expect(await screen.findByText("The app couldn't be loaded.")).toBeVisible();
  expect(fakeCrash.reports).toMatchObject([{ error: { message: 'offline' } }]);
  await waitFor(() => expect(fakeCrash.configured).toHaveProperty('apiKey'));
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(await screen.findByText('Here it is')).toBeVisible();
});
