import { act, renderHook } from '@testing-library/react-native';
import { useScreenCues } from './useScreenCues';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a scroll closes the cues once after one has opened; its repeated end and other scrolls change nothing', () => {
  const { result } = renderHook(useScreenCues);
  function isClosedBy(step: () => void) {
    act(step);
    const { shouldHideCue } = result.current.cues;
    act(() => jest.runAllTimers());
    return shouldHideCue;
  }
  const { onScroll, cues } = result.current;
  const scrollTo = (y: number) => () => onScroll({ nativeEvent: { contentOffset: { y } } } as never);
  const steps = [scrollTo(40), cues.hideCue, scrollTo(40), scrollTo(80), scrollTo(90)];
  expect(steps.map(isClosedBy)).toEqual([false, true, false, true, false]);
});
