import type { UnknownAction } from '@reduxjs/toolkit';
import { featureFlags } from '@/app/core/config/flags';
import { thunkServices } from '@/app/core/store/services';
import { resetAllMedia } from '@/app/media/cardMediaActions';
import { googleCastReducer } from '@/app/media/cast/googleCast';
import type { MediaStatus } from '@/app/media/kinds';
import { createAppStore } from '@/app/shell/start/store';
import {
  audioControlSetRate,
  audioPlayerInitialState,
  audioPlayerReducer,
  audioPlayerReInit,
  getAudioStatus,
  setNowPlaying,
  stopPhoneAudio,
  updateAudioStatus,
} from './audioPlayer';

const after = (...actions: UnknownAction[]) => ({
  audio_player: actions.reduce(audioPlayerReducer, audioPlayerInitialState),
});

const report = (itemUuid: string, status: MediaStatus, propertyUuid?: string) =>
  updateAudioStatus({ itemUuid, status, propertyUuid });

afterEach(() => jest.restoreAllMocks());

test.each([
  [true, null],
  [false, 'PLAYING'],
])("with AUDIO_LIST_PLAY %s, an item's other recording has the status %s", (isOn, status) => {
  jest.spyOn(featureFlags, 'AUDIO_LIST_PLAY').mockReturnValue(isOn);
  const state = after(report('talk', 'PLAYING', 'first'));
  expect(getAudioStatus(state, 'talk', 'first')).toBe('PLAYING');
  expect(getAudioStatus(state, 'talk', 'second')).toBe(status);
});

const playing = [
  report('old', 'ERROR'),
  report('talk', 'PLAYING'),
  setNowPlaying({ title: 'Seeds' }),
  audioControlSetRate(1.5, 'test'),
];

test.each([
  [resetAllMedia(), { playingStatuses: { old: 'READY', talk: 'READY' } }],
  [audioPlayerReInit(), {}],
  [
    audioPlayerReInit('talk'),
    { playingStatuses: { talk: 'PLAYING' }, currentUuid: 'talk', nowPlaying: { title: 'Seeds' } },
  ],
])('%j keeps the rate and %j', (action, kept) => {
  expect(after(...playing, action).audio_player).toEqual({ ...audioPlayerInitialState, rate: 1.5, ...kept });
});

test.each<[MediaStatus, MediaStatus]>([
  ['PLAYING', 'READY'],
  ['PAUSED', 'READY'],
  ['LOADING', 'READY'],
  ['ERROR', 'ERROR'],
])('stopping the audio for a video turns %s into %s', (before, expected) => {
  const store = createAppStore(
    [{ slices: { audio_player: audioPlayerReducer, google_cast: googleCastReducer } }],
    thunkServices,
  );
  store.dispatch(report('talk', before, 'first'));
  store.dispatch(stopPhoneAudio());
  expect(getAudioStatus(store.getState(), 'talk', 'first')).toBe(expected);
});
