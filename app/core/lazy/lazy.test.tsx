/*
 * Renders lazy screens and modals inside a fallback provider and drives their loads to success or
 * failure. Each test makes its own lazy component, and with it its own loader, so nothing loaded
 * in one test is there in the next. The mocked `load` decides which attempts reject, and its call
 * count shows whether a result was reused.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { lazyFallbacks } from '@/app/shell/navigators/lazyFallbacks';
import { Text } from '@/platform/ui/text';
import { LazyFallbacksContext } from './fallbacks';
import { lazyModal } from './lazyModal';
import { lazyScreen } from './lazyScreen';

/**
 * A plain text stands in for the loading view so that the tests can find it; the failure view
 * stays the shell's own, whose "OK" the modal tests press.
 */
const fallbacks = { ...lazyFallbacks, Loading: () => <Text>Loading</Text> };
const show = (lazy: ReactNode) =>
  render(<LazyFallbacksContext value={fallbacks}>{lazy}</LazyFallbacksContext>);

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('a preloaded screen is there in the first render', async () => {
  const load = jest.fn(async () => () => <Text>Inbox</Text>);
  const Screen = lazyScreen(load);
  // Two preloads at the same time must share one call of `load`.
  await Promise.all([Screen.preload(), Screen.preload()]);
  show(<Screen />);
  expect(screen.getByText('Inbox')).toBeTruthy();
  expect(load).toHaveBeenCalledTimes(1);
});

test('a screen that could not be loaded keeps trying while it is shown', async () => {
  jest.useFakeTimers();
  const offline = new Error('Offline');
  const load = jest.fn(async () => () => <Text>Inbox</Text>);
  const Screen = lazyScreen(load.mockRejectedValueOnce(offline).mockRejectedValueOnce(offline));
  show(<Screen />);
  // Lets the first rejection arrive and the component render again, which starts the retry timer.
  // Attempts then fall at 0, 3000 and 6000 ms: two fail, the third succeeds.
  await act(async () => {});
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(screen.getByText('Loading')).toBeTruthy();
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(screen.getByText('Inbox')).toBeTruthy();
});

test('a modal that could not be loaded says so and closes; the next opening tries again', async () => {
  const load = jest.fn(async () => () => <Text>Sign in</Text>).mockRejectedValueOnce(new Error('Offline'));
  const Modal = lazyModal(load);
  const goBack = jest.fn();
  const navigation = { canGoBack: () => true, goBack };
  const open = async () => {
    show(<Modal navigation={navigation} />);
    await act(async () => {});
  };

  await open();
  fireEvent.press(screen.getByText('OK'));
  expect(goBack).toHaveBeenCalled();
  screen.unmount();

  await open();
  expect(screen.getByText('Sign in')).toBeTruthy();
  screen.unmount();
  // There is no `act` to wait in this time: the loaded modal has to be there in the first render,
  // without a third call of `load`.
  show(<Modal navigation={navigation} />);
  expect(screen.getByText('Sign in')).toBeTruthy();
  expect(load).toHaveBeenCalledTimes(2);
});

test('where the app begins with it, "OK" tries again', async () => {
  const Modal = lazyModal(
    jest.fn(async () => () => <Text>Find your church</Text>).mockRejectedValueOnce(new Error('Offline')),
  );
  const goBack = jest.fn();
  // With `canGoBack()` false, `onOk` calls `retry` instead of `goBack`, and the second `load`
  // succeeds.
  show(<Modal navigation={{ canGoBack: () => false, goBack }} />);
  fireEvent.press(await screen.findByText('OK'));
  expect(await screen.findByText('Find your church')).toBeTruthy();
  expect(goBack).not.toHaveBeenCalled();
});
