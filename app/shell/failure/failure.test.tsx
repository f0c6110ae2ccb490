// Tests what the user sees, and what is reported, after an uncaught error.
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Provider } from 'react-redux';
import { global, networkStatusChange } from '@/app/core/store/global';
import { thunkServices } from '@/app/core/store/services';
import { designFeature } from '@/app/design/feature';
import { navigationFeature } from '@/app/navigation/feature';
import { showModalRoute } from '@/app/navigation/navigation';
import { createAppStore } from '@/app/shell/start/store';
import { ChainedError } from '@/lib/errors/chainedError';
import { fakeCrash } from '@/platform/crash/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { fakeRuntime } from '@/platform/runtime/index.fake';
import { Text } from '@/platform/ui/text';
import { ErrorBoundary } from './ErrorBoundary';
import { ErrorModal } from './ErrorModal';

const { entries } = fakeKeyValue;

beforeEach(() => {
  for (const fake of [fakeKeyValue, fakeCrash, fakeRuntime]) fake.reset();
  for (const level of ['error', 'warn'] as const) jest.spyOn(console, level).mockImplementation();
  entries.set('DEVICE_UUID', 'phone-1');
});
afterEach(() => jest.restoreAllMocks());

const checkIn = new ChainedError(
  { info: { module: 'check-in', errorUIValues: { 'Error String': 'abc', 'Error Number': 123 } } },
  'Not checked in',
);

const anyUuid = /^[\da-f-]{36}$/;

function App({ firstFailure }: { firstFailure?: Error }) {
  const [failure, setFailure] = useState(firstFailure);
  if (failure) throw failure;
  return <Text onPress={() => setFailure(checkIn)}>The app</Text>;
}

async function openApp(firstFailure?: Error) {
  render(
    <ErrorBoundary>
      <App firstFailure={firstFailure} />
    </ErrorBoundary>,
  );
  await act(async () => {});
}

test('an error while drawing gives way to a screen with the facts, and is reported once', async () => {
  await openApp();
  fireEvent.press(screen.getByText('The app'));
  for (const text of [
    'Sorry, something went wrong.',
    'Device ID: phone-1',
    'Bundle version: 1.0.0',
    'Module name: check-in',
    'Error String: abc',
    'Error Number: 123',
  ])
    expect(screen.getByText(text)).toBeVisible();
  act(() => fakeRuntime.fail(checkIn, false));
  expect(fakeCrash.reports).toEqual([{ error: checkIn, tags: ['module-check-in'] }]);
});

test('an app that fails before it has a store or a theme is reported all the same, and can be restarted', async () => {
  entries.clear();
  await openApp(checkIn);
  await waitFor(() => expect(fakeCrash.configured).toHaveProperty('apiKey'));
  expect(fakeCrash.configured.user).toMatch(anyUuid);
  expect(fakeCrash.reports).toHaveLength(1);

  fireEvent.press(screen.getByRole('button', { name: 'RESTART' }));
  expect(fakeRuntime.restarts).toBe(1);
});

test('of uncaught errors only a fatal one takes the app away', async () => {
  await openApp();
  const [harmless, fatal] = [new Error('harmless'), new Error('fatal')];
  act(() => fakeRuntime.fail(harmless, false));
  expect(screen.getByText('The app')).toBeVisible();
  act(() => fakeRuntime.fail(fatal, true));
  expect(screen.queryByText('The app')).toBeNull();
  expect(screen.queryByText(/^Module name/)).toBeNull();
  expect(fakeCrash.reports).toEqual([{ error: harmless }, { error: fatal }]);
  await waitFor(() => expect(fakeCrash.configured).toHaveProperty('apiKey'));
});

test.each([
  ['keeps the id it has', () => {}, 'phone-1'],
  ['gets one at the first start', () => entries.clear(), expect.stringMatching(anyUuid)],
  [
    'keeps it when it can’t be read',
    () => {
      fakeKeyValue.failing = { getItem: new Error('locked') };
    },
    'phone-1',
  ],
])('a phone %s', async (_, prepare, id) => {
  prepare();
  await openApp();
  expect(entries.get('DEVICE_UUID')).toEqual(id);
});

test('the error modal says what the failure says, and else what the network tells', () => {
  const store = createAppStore([{ slices: { global } }, designFeature, navigationFeature], thunkServices);
  const goBack = jest.fn();
  const { dispatch } = store;
  dispatch(showModalRoute('ErrorModal'));
  render(
    <Provider store={store}>
      <ErrorModal navigation={{ goBack }} />
    </Provider>,
  );
  const says = (...texts: string[]) => {
    for (const text of texts) expect(screen.getByText(text)).toBeVisible();
  };
  says('No internet connection', 'Please check your connection and try again.');
  act(() => void dispatch(networkStatusChange(true)));
  says('Unexpected error', 'Something went wrong. Please try again later.');
  act(() => void dispatch(showModalRoute('ErrorModal', { message: 'No such number' })));
  says('Unexpected error', 'No such number');

  fireEvent.press(screen.getByRole('button', { name: 'OK' }));
  expect(goBack).toHaveBeenCalled();
  screen.unmount();
  expect(store.getState().navigation.modalParams).not.toHaveProperty('message');
});
