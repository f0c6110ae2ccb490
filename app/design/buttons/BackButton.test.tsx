import { fireEvent, render, screen } from '@testing-library/react-native';
import { BackButton } from './BackButton';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const press = () => fireEvent.press(screen.getByRole('button'));

test('two fast presses leave one screen, even when the first one re-renders the button', () => {
  const pop = jest.fn();
  render(<BackButton type="BACK" navigation={{ pop }} />);
  press();
  jest.advanceTimersByTime(100);
  screen.rerender(<BackButton type="BACK" navigation={{ pop }} />);
  press();
  expect(pop).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(500);
  press();
  expect(pop).toHaveBeenCalledTimes(2);
});

test.each([
  ['onPress goes before the stack', {}, ['onPress']],
  ['without onPress the stack is popped', { onPress: undefined }, ['pop']],
  ['with neither nothing happens', { onPress: undefined, navigation: undefined }, []],
  ['disabled, it does nothing', { disabled: true }, []],
])('%s', (_, props, expected) => {
  const calls: string[] = [];
  const navigation = { pop: () => calls.push('pop') };
  render(<BackButton type="BACK" navigation={navigation} onPress={() => calls.push('onPress')} {...props} />);
  press();
  expect(calls).toEqual(expected);
});
