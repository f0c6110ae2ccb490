// The transport controls, which act on the current audio: pause, resume, stop, skip, seek and rate.
import { call, fork, put, type SagaGenerator, select } from 'typed-redux-saga';
import { runThunk } from '@/app/core/routines/runThunk';
import { MediaStatus } from '@/app/media/kinds';
import { silenceOthers } from '@/app/media/silenceOthers';
import { getSkipTarget, SKIP_BACKWARD_SECONDS, SKIP_FORWARD_SECONDS } from '@/app/media/skipSteps';
import { mediaControls } from '@/platform/mediaControls';
import { Audio } from './Audio';
import {
  audioControlWatchPlaybackPositionEnd,
  getCurrentAudio,
  getCurrentUuid,
  getRate,
  isActiveStatus,
  updateAudioStatus,
} from './audioPlayer';
import { audioPlayerService } from './audioPlayerService';
import { audioControlSavePlaybackPositionSaga } from './playbackPositionSagas';
import { sendAudioAction } from './sendAudioAction';
import { syncAudioStatus } from './syncAudioStatus';

interface Request<Fields = unknown> {
  payload: Fields & { source: string };
}

function* isPlayerIn(...states: string[]): SagaGenerator<boolean> {
  return states.includes(yield* call(audioPlayerService.getPlayerState));
}

export function* audioControlPauseSaga({ payload: { source } }: Request): SagaGenerator<void> {
  const current = yield* select(getCurrentAudio);
  const state = yield* call(audioPlayerService.getPlayerState);
  // The sound stops first: a slow disk must not delay it, or let the pause hit the next audio.
  if (state === 'playing' || state === 'loading') yield* call(audioPlayerService.pause);
  if (current?.status === MediaStatus.PLAYING || current?.status === MediaStatus.LOADING) {
    sendAudioAction({ Type: 'Pause', UUID: current.itemUuid, Source: source });
    yield* call(syncAudioStatus, current.itemUuid, null, current.propertyUuid);
  }
  if (state === 'playing') yield* call(audioControlSavePlaybackPositionSaga);
}

export function* audioControlPlaySaga({ payload: { source } }: Request): SagaGenerator<void> {
  const current = yield* select(getCurrentAudio);
  if (yield* isPlayerIn('paused')) {
    yield* call(runThunk, silenceOthers('audio'));
    const rate = yield* select(getRate);
    yield* call(audioPlayerService.continuePlay);
    yield* call(audioPlayerService.setRate, rate);
  }
  if (current?.status === MediaStatus.PAUSED) {
    sendAudioAction({ Type: 'Play', UUID: current.itemUuid, Source: source });
    yield* call(syncAudioStatus, current.itemUuid, null, current.propertyUuid);
  }
}

export function* audioControlStopSaga({ payload: { source } }: Request): SagaGenerator<void> {
  const asked = yield* select(getCurrentAudio);
  const state = yield* call(audioPlayerService.getPlayerState);
  // Awaited, since the back key closes the app as soon as this saga has answered.
  if (['playing', 'paused', 'buffering'].includes(state)) yield* call(audioControlSavePlaybackPositionSaga);
  // Another audio may have been started while the position was written.
  const current = yield* select(getCurrentAudio);
  if (current && (current.itemUuid !== asked?.itemUuid || current.propertyUuid !== asked.propertyUuid))
    return;

  yield* call(stopPlayer, state);
  if (current && isActiveStatus(current.status)) {
    sendAudioAction({ Type: 'Stop', UUID: current.itemUuid, Source: source });
    yield* put(updateAudioStatus({ ...current, status: MediaStatus.READY }));
  }
}

/** The phone's player may still run while a receiver that never answered counts as idle. */
function* stopPlayer(state: string): SagaGenerator<void> {
  if (state === 'idle') yield* call(Audio.stop);
  else yield* call(audioPlayerService.stop);
}

/** Ends a playback that the slice has already forgotten, so that no READY status cleans up after it. */
export function* abandonPlayback(): SagaGenerator<void> {
  yield* put(audioControlWatchPlaybackPositionEnd());
  mediaControls.resetNowPlaying();
  yield* call(stopPlayer, yield* call(audioPlayerService.getPlayerState));
}

function* seek(position: number, source: string): SagaGenerator<void> {
  const itemUuid = yield* select(getCurrentUuid);
  // Paused audio saves no position later. After the seek it could be too late: the end forgets it.
  yield* fork(audioControlSavePlaybackPositionSaga, position);
  yield* call(audioPlayerService.seekTo, position);
  mediaControls.updatePlayback({ elapsedTime: position });
  sendAudioAction({ Type: 'SeekTo', UUID: itemUuid, Source: source }, { Position: position });
}

function* skip(seconds: number, source: string): SagaGenerator<void> {
  if (!(yield* isPlayerIn('playing', 'paused'))) return;
  const position = yield* call(audioPlayerService.getCurrentTime);
  if (!position) return;
  const duration = yield* call(audioPlayerService.getDuration);
  yield* seek(getSkipTarget(position, seconds, duration), source);
}

export const audioControlSkipForwardSaga = ({ payload }: Request) =>
  skip(SKIP_FORWARD_SECONDS, payload.source);

export const audioControlSkipBackwardSaga = ({ payload }: Request) =>
  skip(-SKIP_BACKWARD_SECONDS, payload.source);

export function* audioControlUpdatePlaybackPositionSaga({
  payload: { position, source },
}: Request<{ position: number }>): SagaGenerator<void> {
  if (yield* isPlayerIn('playing', 'paused')) yield* seek(position, source);
}

/** A paused player gets the stored rate when it resumes. */
export function* audioControlSetRateSaga({
  payload: { rate, source },
}: Request<{ rate: number }>): SagaGenerator<void> {
  const itemUuid = yield* select(getCurrentUuid);
  if (!(yield* isPlayerIn('playing', 'loading'))) return;
  yield* call(audioPlayerService.setRate, rate);
  mediaControls.updatePlayback({ speed: rate });
  sendAudioAction({ Type: 'SetRate', UUID: itemUuid, Source: source, State: String(rate) });
}
