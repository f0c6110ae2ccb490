/*
 * Checks how `lazyModal` recovers: the first load rejects and OK goes back, the second opening
 * loads again, and the third shows the kept component at once.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from '../../../platform/text';
import { lazyModal } from './lazyModal';

test('a modal that could not be loaded says so and closes; the next opening tries again', async () => {
  const load = jest.fn(async () => () => <Text>Sign in</Text>).mockRejectedValueOnce(new Error('Offline'));
  const Modal = lazyModal(load);
  const goBack = jest.fn();
  const open = async () => {
    render(<Modal navigation={{ goBack }} />);
    // Lets the pending load settle and its state update render before anything is checked.
    await act(async () => {});
  };

  await open();
  fireEvent.press(screen.getByText('OK'));
  expect(goBack).toHaveBeenCalled();
  screen.unmount();

  await open();
  expect(screen.getByText('Sign in')).toBeTruthy();
  screen.unmount();
  // Rendered without waiting: a modal that has loaded before must show in the first render.
  render(<Modal navigation={{ goBack }} />);
  expect(screen.getByText('Sign in')).toBeTruthy();
  expect(load).toHaveBeenCalledTimes(2);
});
