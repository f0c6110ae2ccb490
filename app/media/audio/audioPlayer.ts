// The `audio_player` slice: each item's audio status, what is playing, the playback rate and the player's controls.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { featureFlags } from '@/app/core/config/flags';
import { dispatchSagaThunk, type SagaThunkAction } from '@/app/core/routines/sagaThunk';
import { audioPlayerActionTypes as types } from '@/app/core/store/actionTypes';
import type { RootState, Thunk } from '@/app/core/store/state';
import { resetAllMedia } from '@/app/media/cardMediaActions';
import { googleCastMediaStatusUpdated } from '@/app/media/cast/googleCast';
import { MediaStatus } from '@/app/media/kinds';
import type { NowPlaying } from '@/platform/mediaControls/types';
import { Audio } from './Audio';

/** What the player screens show. */
export interface UiPlayer extends Omit<NowPlaying, 'description'> {
  subtitle?: string | null;
  /** The remote URL, also while a downloaded file plays. */
  audioFileUrl: string;
}

export interface AudioPlayerState {
  playingStatuses: Record<string, MediaStatus | undefined>;
  /** The item of the latest status update, which the controls act on. */
  currentUuid: string | null;
  currentPropertyUuid: string | null;
  nowPlaying: NowPlaying | null;
  uiPlayer: UiPlayer | null;
  /** 1 is normal speed. */
  rate: number;
}

declare module '@/app/core/store/state' {
  interface RootState {
    audio_player: AudioPlayerState;
  }
}

export const audioPlayerInitialState: AudioPlayerState = {
  playingStatuses: {},
  currentUuid: null,
  currentPropertyUuid: null,
  nowPlaying: null,
  uiPlayer: null,
  rate: 1,
};

export interface AudioStatusUpdate {
  itemUuid: string;
  propertyUuid?: string | null;
  status: MediaStatus;
  /** The remote URL, also while a downloaded file plays. */
  url?: string;
  endReached?: boolean;
}

export const updateAudioStatus = createAction<AudioStatusUpdate>('dhs/UPDATE_AUDIO_STATUS');

/** Plays, pauses or resumes the item's audio, depending on its status. */
export const playAudio = createAction(
  types.AUDIO_PLAYER_PLAY,
  (itemUuid: string | undefined, url: string | null | undefined, source: string, propertyUuid?: string) => ({
    payload: { itemUuid, url, source, propertyUuid },
  }),
);

/** Starts the phone's player, whose events then set the item's status. */
export const playFromUrl =
  (
    itemUuid: string,
    url: string,
    localFileUrl?: string | null,
    propertyUuid?: string | null,
  ): Thunk<Promise<void>> =>
  dispatch => {
    const report = (status: MediaStatus, ending?: { endReached: true }) => () =>
      dispatch(updateAudioStatus({ itemUuid, propertyUuid, url, status, ...ending }));
    return Audio.playFromUrl(
      localFileUrl ?? url,
      report(MediaStatus.READY, { endReached: true }),
      report(MediaStatus.PLAYING),
      report(MediaStatus.READY),
      report(MediaStatus.PAUSED),
    );
  };

export const setNowPlaying = createAction<NowPlaying | null>(types.AUDIO_PLAYER_SET_NOW_PLAYING);
export const setUiPlayer = createAction<UiPlayer | null>(types.AUDIO_PLAYER_SET_UI_PLAYER);

/** Forgets every item but the given one. */
export const audioPlayerReInit = createAction(
  types.AUDIO_PLAYER_RE_INIT,
  (keepItemUuid?: string, keepPropertyUuid?: string | null) => ({
    payload: { keepItemUuid, keepPropertyUuid },
  }),
);

const fromSource = (source: string) => ({ payload: { source } });

// `source` names the screen or control that asks.
export const audioControlPlay = createAction(types.AUDIO_CONTROL_PLAY, fromSource);
export const audioControlPause = createAction(types.AUDIO_CONTROL_PAUSE, fromSource);
export const audioControlSkipForward = createAction(types.AUDIO_CONTROL_SKIP_FORWARD, fromSource);
export const audioControlSkipBackward = createAction(types.AUDIO_CONTROL_SKIP_BACKWARD, fromSource);
export const audioControlCloseNotification = createAction(types.AUDIO_CONTROL_CLOSE_NOTIFICATION);
export const audioControlWatchPlaybackPositionStart = createAction(
  types.AUDIO_CONTROL_WATCH_PLAYBACK_POSITION_START,
);
export const audioControlWatchPlaybackPositionEnd = createAction(
  types.AUDIO_CONTROL_WATCH_PLAYBACK_POSITION_END,
);

interface AwaitedRequest<Fields = unknown> extends SagaThunkAction<void> {
  payload: Fields & { source: string };
}

/** Answered when nothing plays any more. */
export const audioControlStop = dispatchSagaThunk(
  (source: string): AwaitedRequest => ({
    type: types.AUDIO_CONTROL_STOP,
    payload: { source },
    meta: { thunk: true },
  }),
);

/** Answered when the player is at that second. */
export const audioControlUpdatePlaybackPosition = dispatchSagaThunk(
  (position: number, source: string): AwaitedRequest<{ position: number }> => ({
    type: types.AUDIO_CONTROL_UPDATE_PLAYBACK_POSITION,
    payload: { position, source },
    meta: { thunk: true },
  }),
);

export const audioControlSetRate = createAction(
  types.AUDIO_CONTROL_SET_RATE,
  (rate: number, source: string) => ({ payload: { rate, source } }),
);

/** What is played may have changed with the church's content. */
export const audioContentDatabaseReloaded = createAction(types.AUDIO_CONTENT_DATABASE_RELOADED);

export const getAudioStatusKey = (itemUuid: string, propertyUuid?: string | null) =>
  propertyUuid ? `${itemUuid}/${propertyUuid}` : itemUuid;

/** Without AUDIO_LIST_PLAY, all audio properties of an item share one status. */
const keyOf = (itemUuid: string, propertyUuid?: string | null) =>
  featureFlags.AUDIO_LIST_PLAY() ? getAudioStatusKey(itemUuid, propertyUuid) : itemUuid;

export const audioPlayerReducer = createReducer(audioPlayerInitialState, on =>
  on
    .addCase(audioPlayerReInit, (state, { payload: { keepItemUuid, keepPropertyUuid = null } }) => {
      if (!keepItemUuid) return { ...audioPlayerInitialState, rate: state.rate };
      const key = keyOf(keepItemUuid, keepPropertyUuid);
      return {
        ...state,
        playingStatuses: { [key]: state.playingStatuses[key] },
        currentUuid: keepItemUuid,
        currentPropertyUuid: keepPropertyUuid,
      };
    })
    .addCase(resetAllMedia, ({ playingStatuses, rate }) => ({
      ...audioPlayerInitialState,
      playingStatuses: Object.fromEntries(Object.keys(playingStatuses).map(key => [key, MediaStatus.READY])),
      rate,
    }))
    .addCase(updateAudioStatus, (state, { payload: { itemUuid, propertyUuid = null, status } }) => {
      state.playingStatuses[keyOf(itemUuid, propertyUuid)] = status;
      state.currentUuid = itemUuid;
      state.currentPropertyUuid = propertyUuid;
    })
    .addCase(audioControlCloseNotification, state => {
      state.nowPlaying = null;
      state.uiPlayer = null;
    })
    .addCase(setNowPlaying, (state, { payload }) => {
      state.nowPlaying = payload;
    })
    .addCase(setUiPlayer, (state, { payload }) => {
      state.uiPlayer = payload;
    })
    .addCase(audioControlSetRate, (state, { payload }) => {
      state.rate = payload.rate;
    })
    .addCase(googleCastMediaStatusUpdated, (state, { payload }) => {
      if (payload.playerState === 'playing') state.rate = payload.playbackRate;
    }),
);

type State = Pick<RootState, 'audio_player'>;

export const getAudioPlayer = (state: State) => state.audio_player;
export const getCurrentUuid = (state: State) => state.audio_player.currentUuid;
export const getNowPlaying = (state: State) => state.audio_player.nowPlaying;
export const getUiPlayer = (state: State) => state.audio_player.uiPlayer;
export const getRate = (state: State) => state.audio_player.rate;

/**
 * With the URL of a recording, null while another one is in the player: those of an item may share one status.
 * Views that get the slice as a prop call it as `getAudioStatus({ audio_player }, …)`.
 */
export function getAudioStatus(
  state: State,
  itemUuid: string,
  propertyUuid?: string | null,
  url?: string | null,
) {
  const playerUrl = getUiPlayer(state)?.audioFileUrl;
  if (url && playerUrl && url !== playerUrl) return null;
  return state.audio_player.playingStatuses[keyOf(itemUuid, propertyUuid)] ?? null;
}

export const isActiveStatus = (status: MediaStatus | null | undefined) =>
  status === MediaStatus.PLAYING || status === MediaStatus.PAUSED || status === MediaStatus.LOADING;

/** The audio that the controls act on; null when there is none. */
export function getCurrentAudio(state: State) {
  const { currentUuid: itemUuid, currentPropertyUuid: propertyUuid } = state.audio_player;
  if (itemUuid === null) return null;
  return { itemUuid, propertyUuid, status: getAudioStatus(state, itemUuid, propertyUuid) };
}
