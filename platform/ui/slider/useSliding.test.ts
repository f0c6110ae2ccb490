import { act, renderHook } from '@testing-library/react-native';
import { useSliding } from './useSliding';

test('a drag is reported as it goes, and a step without a drag as a whole drag', async () => {
  const heard: string[] = [];
  const { result } = await renderHook(() =>
    useSliding({
      onSlidingStart: value => heard.push(`start ${value}`),
      onValueChange: value => heard.push(`change ${value}`),
      onSlidingComplete: value => heard.push(`complete ${value}`),
    }),
  );

  await act(() => result.current.start(1));
  await act(() => result.current.change(2));
  expect(result.current.heldValue).toBe(2);
  await act(() => result.current.complete(2));
  expect(heard.splice(0)).toEqual(['start 1', 'change 2', 'complete 2']);

  await act(() => result.current.change(3));
  await act(() => result.current.complete(3));
  expect(heard).toEqual(['start 3', 'change 3', 'complete 3']);
  expect(result.current.heldValue).toBeUndefined();
});
