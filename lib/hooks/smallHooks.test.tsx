import { act, renderHook } from '@testing-library/react-native';
import type { LayoutChangeEvent } from 'react-native';
import { useDebouncedCallback } from './useDebouncedCallback';
import { useLayout } from './useLayout';
import { usePendingWrapper } from './usePendingWrapper';
import { useSyncedState } from './useSyncedState';
import { useThrottledFunction } from './useThrottledFunction';

test('a debounced and a throttled function keep their time across renders, and call the newest callback', () => {
  jest.useFakeTimers();
  const calls: string[] = [];
  const { result, rerender } = renderHook(
    ({ name }: { name: string }) => ({
      debounced: useDebouncedCallback((value: number) => calls.push(`debounced ${name} ${value}`)),
      throttled: useThrottledFunction((value: number) => calls.push(`throttled ${name} ${value}`)),
    }),
    { initialProps: { name: 'old' } },
  );
  const call = (value: number) => {
    result.current.debounced(value);
    result.current.throttled(value);
  };
  call(1);
  rerender({ name: 'new' });
  call(2);
  jest.advanceTimersByTime(250);
  call(3);
  expect(calls).toEqual(['throttled old 1', 'debounced new 2', 'throttled new 3']);
  jest.useRealTimers();
});

test('a pending function is over when it resolves or rejects', async () => {
  const { result } = renderHook(() =>
    usePendingWrapper(async (error?: Error) => error && Promise.reject(error)),
  );
  for (const error of [undefined, new Error('No')]) {
    let run: Promise<unknown> | undefined;
    act(() => {
      run = result.current[0](error);
    });
    expect(result.current[1]).toBe(true);
    await act(async () => expect(await run?.catch(caught => caught)).toBe(error));
    expect(result.current[1]).toBe(false);
  }
});

test('synced state keeps a local change until its source changes', () => {
  const { result, rerender } = renderHook(({ source }: { source: string }) => useSyncedState(source), {
    initialProps: { source: 'a' },
  });
  act(() => result.current[1]('local'));
  rerender({ source: 'a' });
  expect(result.current[0]).toBe('local');
  rerender({ source: 'b' });
  expect(result.current[0]).toBe('b');
});

test.each([
  [true, 10],
  [false, 20],
])('a layout that follows the first one only: %s', (firstOnly, width) => {
  const { result } = renderHook(() => useLayout(firstOnly));
  expect(result.current[0]).toEqual({ x: 0, y: 0, width: 0, height: 0 });
  for (const next of [10, 20]) {
    const layout = { x: 0, y: 0, width: next, height: 0 };
    act(() => result.current[1]({ nativeEvent: { layout } } as LayoutChangeEvent));
  }
  expect(result.current[0].width).toBe(width);
});
