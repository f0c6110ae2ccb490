/*
 * Exercises `lazyModal` with a `load` whose first call rejects and whose later calls give the
 * component. The `navigation` stub decides which branch `onOk` takes: `goBack` when there is
 * somewhere to go, `retry` when there isn't.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from '@/platform/ui/text';
import { lazyModal } from './lazyModal';

test('a modal that could not be loaded says so and closes; the next opening tries again', async () => {
  const load = jest.fn(async () => () => <Text>Sign in</Text>).mockRejectedValueOnce(new Error('Offline'));
  const Modal = lazyModal(load);
  const goBack = jest.fn();
  const navigation = { canGoBack: () => true, goBack };
  const open = async () => {
    render(<Modal navigation={navigation} />);
    // The empty async `act` lets the promise of `load` settle and the state change render before
    // the test looks at the screen.
    await act(async () => {});
  };

  await open();
  fireEvent.press(screen.getByText('OK'));
  expect(goBack).toHaveBeenCalled();
  screen.unmount();

  await open();
  expect(screen.getByText('Sign in')).toBeTruthy();
  screen.unmount();
  // Rendered without that wait, since a loader that has its value gives it to the first render.
  render(<Modal navigation={navigation} />);
  expect(screen.getByText('Sign in')).toBeTruthy();
  expect(load).toHaveBeenCalledTimes(2);
});

test('where the app begins with it, "OK" tries again', async () => {
  const Modal = lazyModal(
    jest.fn(async () => () => <Text>Find your church</Text>).mockRejectedValueOnce(new Error('Offline')),
  );
  const goBack = jest.fn();
  render(<Modal navigation={{ canGoBack: () => false, goBack }} />);
  fireEvent.press(await screen.findByText('OK'));
  expect(await screen.findByText('Find your church')).toBeTruthy();
  expect(goBack).not.toHaveBeenCalled();
});
