import { renderHook } from '@testing-library/react-native';
import { useTimeout } from './useTimeout';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

interface Props {
  callback?: () => void;
  delay?: number;
  active?: boolean;
}

const start = (initialProps: Props) =>
  renderHook(({ callback, delay = 100, active = true }: Props) => useTimeout(callback, delay, active), {
    initialProps,
  });

test('a new callback takes the former one’s place without starting anew', () => {
  const [first, second] = [jest.fn(), jest.fn()];
  const { rerender } = start({ callback: first });
  jest.advanceTimersByTime(60);
  rerender({ callback: second });
  jest.advanceTimersByTime(40);
  expect(first).not.toHaveBeenCalled();
  expect(second).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1000);
  expect(second).toHaveBeenCalledTimes(1);
});

test.each<[string, Props, number]>([
  ['switched off', { active: false }, 0],
  ['given another delay', { delay: 150 }, 1],
])('%s, the old timer no longer counts', (_, change, calls) => {
  const callback = jest.fn();
  const { rerender } = start({ callback });
  jest.advanceTimersByTime(60);
  rerender({ callback, ...change });
  jest.advanceTimersByTime(149);
  expect(callback).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(callback).toHaveBeenCalledTimes(calls);
});

test('nothing is called for a component that is gone', () => {
  const callback = jest.fn();
  start({ callback }).unmount();
  jest.runAllTimers();
  expect(callback).not.toHaveBeenCalled();
});
