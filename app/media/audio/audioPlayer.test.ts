import type { UnknownAction } from '@reduxjs/toolkit';
import { featureFlags } from '@/app/core/config/flags';
import { resetAllMedia } from '@/app/media/cardMediaActions';
import type { MediaStatus } from '@/app/media/kinds';
import {
  audioControlSetRate,
  audioPlayerInitialState,
  audioPlayerReducer,
  audioPlayerReInit,
  getAudioStatus,
  setNowPlaying,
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
