// Saves the position of the audio in the player, on request and every five seconds while it plays.
import { type EventChannel, eventChannel } from 'redux-saga';
import { call, put, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import { backgroundTimer } from '@/platform/backgroundTimer';
import {
  audioControlWatchPlaybackPositionEnd,
  audioControlWatchPlaybackPositionStart,
  getUiPlayer,
} from './audioPlayer';
import { audioPlayerService } from './audioPlayerService';
import { saveAudioPlaybackPosition } from './playbackPositions';

const saveInterval = 5000;

/** Without a position, that of the player is saved. */
export function* audioControlSavePlaybackPositionSaga(position?: number): SagaGenerator<void> {
  try {
    const url = (yield* select(getUiPlayer))?.audioFileUrl;
    if (!url) return;
    const seconds = position ?? (yield* call(audioPlayerService.getCurrentTime));
    yield* call(saveAudioPlaybackPosition, url, seconds);
  } catch (error) {
    console.warn("The audio position couldn't be saved", error);
  }
}

const createTimerChannel = (): EventChannel<true> =>
  eventChannel(emit => backgroundTimer.start(saveInterval, () => emit(true)));

function* audioControlWatchPlaybackPositionSaga(): SagaGenerator<void> {
  const timer = createTimerChannel();
  try {
    while (yield* take(timer)) {
      const state = yield* call(audioPlayerService.getPlayerState);
      if (state === 'playing') yield* call(audioControlSavePlaybackPositionSaga);
    }
  } catch (error) {
    console.warn('The audio position is no longer saved', error);
    yield* put(audioControlWatchPlaybackPositionEnd());
  } finally {
    timer.close();
  }
}

/** A second start during a watch isn't taken, so there is one timer at most. */
export function* watchPlaybackPosition(): SagaGenerator<void> {
  while (yield* take(audioControlWatchPlaybackPositionStart.match)) {
    yield* race([
      call(audioControlWatchPlaybackPositionSaga),
      take(audioControlWatchPlaybackPositionEnd.match),
    ]);
  }
}
