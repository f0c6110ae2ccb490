import { createLiveTimeline, createRecordingTimeline } from './timeline';

afterEach(() => jest.useRealTimers());

test('a recording loads at 0 wherever its first frame lies, and reports only finite times', () => {
  const { load, getProgress } = createRecordingTimeline({ currentTime: 1.4, duration: 240 });
  expect(load).toEqual({ duration: 240, currentTime: 0 });
  expect(getProgress({ currentTime: 9, duration: Number.NaN })).toEqual({
    currentTime: 9,
    seekableDuration: 0,
  });
});

test.each([
  // seconds since load, position, end of the manifest, reported edge
  ['keeps up, despite a short stall', 30, 106, 120, 106],
  ['was moved back', 30, 40, 120, 108],
  ['was moved back, in a player that knows no end', 30, 40, 0, 108],
  ['keeps up in a sliding window', 600, 75, 90, 75],
  ['is behind a broadcast that has ended', 600, 40, 240, 228],
])('a live stream that %s', (_, seconds, currentTime, duration, edge) => {
  jest.useFakeTimers();
  const { load, getProgress } = createLiveTimeline({ currentTime: 78, duration: 90 });
  expect(load).toEqual({ duration: 0, currentTime: 78 });
  jest.advanceTimersByTime(seconds * 1000);
  expect(getProgress({ currentTime, duration })).toEqual({ currentTime, seekableDuration: edge });
});
