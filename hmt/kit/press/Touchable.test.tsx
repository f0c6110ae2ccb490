import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { AppConfig } from '@/hmt/core/host/AppConfig';
import { fakeHaptics } from '@/platform/haptics/index.fake';
import { Touchable } from './Touchable';

beforeEach(() => {
  jest.useFakeTimers();
  fakeHaptics.reset();
});
afterEach(() => jest.useRealTimers());

test('a double tap acts once: the event is sent, the phone vibrates, and then the handler runs', () => {
  const calls: unknown[] = [];
  AppConfig.sendAnalyticsEvent = (...event) => calls.push(event);
  render(
    <Touchable
      activeType="haptic"
      analyticsID="Groups.Joined"
      analyticsEntityId={7}
      onPress={() => calls.push(...fakeHaptics.felt, 'pressed')}
      testID="join"
    />,
  );
  const join = screen.getByTestId('join');
  fireEvent.press(join);
  act(() => jest.advanceTimersByTime(100));
  fireEvent.press(join);
  expect(calls).toEqual([['Groups.Joined', 7, undefined, undefined], 'impact light', 'pressed']);
  act(() => jest.advanceTimersByTime(200));
  fireEvent.press(join);
  expect(calls.filter(call => call === 'pressed')).toHaveLength(2);
});

test('it is a button, which does nothing while disabled', () => {
  const onPress = jest.fn();
  render(<Touchable accessibilityLabel="Save" activeScale={0.9} disabled onPress={onPress} />);
  const button = screen.getByRole('button', { name: 'Save' });
  expect(button).toBeDisabled();
  fireEvent.press(button);
  expect(onPress).not.toHaveBeenCalled();
});

test('without onPress it is a plain view, even with onLongPress', async () => {
  const onLongPress = jest.fn();
  render(<Touchable onLongPress={onLongPress} testID="row" />);
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  await user.longPress(screen.getByTestId('row'));
  expect(onLongPress).not.toHaveBeenCalled();
  expect(screen.queryByRole('button')).toBeNull();
});
