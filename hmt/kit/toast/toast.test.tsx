import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AccessibilityInfo, StyleSheet } from 'react-native';
import { showErrorNotification, showSuccessNotification } from '@/hmt/core/store/notification';
import { FixedActionButton } from '@/hmt/kit/lists/FixedActionButton';
import { renderInModule } from '@/hmt/kit/renderInModule';
import { fakeHaptics } from '@/platform/haptics/index.fake';
import { BottomBarProvider } from './bottomBars';
import { Notification } from './Notification';

beforeEach(() => {
  jest.useFakeTimers();
  fakeHaptics.reset();
});
afterEach(() => jest.useRealTimers());

const bars = (
  <>
    <Notification testID="one" />
    <Notification testID="other" />
  </>
);
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const isShown = () => screen.queryByTestId('one') !== null;

test('each toast is announced once and gets its full time; one of the same kind only changes the text', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  const { store } = renderInModule(bars);
  act(() => store.dispatch(showSuccessNotification, 'Saved.'));
  pass(3000);
  act(() => store.dispatch(showSuccessNotification, 'Sent.'));
  pass(4900);
  expect(isShown()).toBe(true);
  pass(200);
  expect(isShown()).toBe(false);
  act(() => store.dispatch(showErrorNotification, 'Not sent.', { duration: 7000 }));
  pass(6900);
  expect(isShown()).toBe(true);
  expect(announce.mock.calls.flat()).toEqual(['Saved.', 'Sent.', 'Not sent.']);
  expect(fakeHaptics.felt).toEqual(['notify success', 'notify error']);
});

test('its action runs and closes it; a press beside the action only closes it', () => {
  const { store } = renderInModule(<Notification testID="one" />);
  const rightAction = { text: 'undo', onPress: jest.fn() };
  const show = () => act(() => store.dispatch(showSuccessNotification, 'Deleted.', { rightAction }));
  show();
  fireEvent.press(screen.getByTestId('one'));
  expect([isShown(), rightAction.onPress.mock.calls.length]).toEqual([false, 0]);
  show();
  fireEvent.press(screen.getByText('Undo'));
  expect([isShown(), rightAction.onPress.mock.calls.length]).toEqual([false, 1]);
});

test('it is above the button at the bottom of the screen', () => {
  const place = (button: ReactNode) => (
    <BottomBarProvider>
      {button}
      <Notification testID="one" />
    </BottomBarProvider>
  );
  const { store, rerender } = renderInModule(place(<FixedActionButton onPress={jest.fn()} text="send" />));
  act(() => store.dispatch(showErrorNotification, 'Not sent.'));
  const getBottom = () => {
    let view = screen.getByTestId('one');
    while (StyleSheet.flatten(view.props.style)?.bottom === undefined) view = view.parent!;
    return StyleSheet.flatten(view.props.style).bottom;
  };
  const lifted = getBottom();
  rerender(place(null));
  expect(lifted - getBottom()).toBe(56);
});
