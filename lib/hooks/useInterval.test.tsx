import { renderHook } from '@testing-library/react-native';
import { useInterval } from './useInterval';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the latest callback is called until the interval is switched off, and learns of that', () => {
  const [first, second] = [jest.fn(), jest.fn()];
  const { rerender } = renderHook(
    ({ callback, enabled }: { callback: typeof first; enabled: boolean }) =>
      useInterval(callback, 100, enabled),
    { initialProps: { callback: first, enabled: true } },
  );
  jest.advanceTimersByTime(250);
  rerender({ callback: second, enabled: true });
  jest.advanceTimersByTime(50);
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([2, 1]);

  const [isStopped] = second.mock.calls[0];
  expect(isStopped()).toBe(false);
  rerender({ callback: second, enabled: false });
  jest.advanceTimersByTime(1000);
  expect([second.mock.calls.length, isStopped()]).toEqual([1, true]);
});
