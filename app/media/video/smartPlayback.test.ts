import type { UnknownAction } from '@reduxjs/toolkit';
import { clearProgress, deleteVideo, setDuration, setProgress, smartPlaybackReducer } from './smartPlayback';

const url = 'talk';
const loaded = setDuration({ url, duration: 100 });
const paused = setProgress({ url, progress: 42 });
const ended = clearProgress({ url });
const halfWatched = {
  duration: 100,
  progress: 42,
  isWatched: false,
  updateDate: expect.stringMatching(/^\d{4}-.+Z$/),
};

test.each<[string, UnknownAction[], object | undefined]>([
  ['loading again keeps the position', [loaded, paused, loaded], halfWatched],
  ['the end marks it as watched', [loaded, paused, ended], { duration: 100, progress: 0, isWatched: true }],
  ['the end creates a missing entry', [ended], { progress: 0, isWatched: true }],
  ['a new position takes the mark away', [loaded, ended, paused], halfWatched],
  ['deleting removes the entry', [loaded, paused, deleteVideo({ url }), deleteVideo({ url })], undefined],
])('%s', (_, actions, entry) => {
  expect(actions.reduce(smartPlaybackReducer, {})[url]).toStrictEqual(entry);
});
