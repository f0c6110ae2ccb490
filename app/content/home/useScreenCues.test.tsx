import { act, renderHook } from '@testing-library/react-native';
import { useScreenCues } from './useScreenCues';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a scroll closes the cues once after one has opened, and otherwise changes nothing', () => {
  const { result } = renderHook(useScreenCues);
  function isClosedBy(step: () => void) {
    act(step);
    const { shouldHideCue } = result.current.cues;
    act(() => jest.runAllTimers());
    return shouldHideCue;
  }
  const { hideOpenCue: scroll, cues } = result.current;
  expect([scroll, cues.hideCue, scroll, scroll].map(isClosedBy)).toEqual([false, true, true, false]);
});
