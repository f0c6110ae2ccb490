// Starts the audio player's watchers. No worker's failure ends them.
import { fork, put, type SagaGenerator, takeEvery, takeLatest } from 'typed-redux-saga';
import type { SagaThunkAction } from '@/app/core/routines/sagaThunk';
import { audioPlayerActionTypes as types } from '@/app/core/store/actionTypes';
import type { Services } from '@/app/core/store/services';
import { googleCastSagas } from '@/app/media/cast/googleCastSagas';
import { crash } from '@/platform/crash';
import {
  audioControlPauseSaga,
  audioControlPlaySaga,
  audioControlSetRateSaga,
  audioControlSkipBackwardSaga,
  audioControlSkipForwardSaga,
  audioControlStopSaga,
  audioControlUpdatePlaybackPositionSaga,
} from './audioControlSagas';
import {
  audioContentDatabaseReloaded,
  audioControlPause,
  audioControlPlay,
  audioControlSetRate,
  audioControlSkipBackward,
  audioControlSkipForward,
  playAudio,
  updateAudioStatus,
} from './audioPlayer';
import { audioPlayerPlaySaga } from './audioPlayerPlaySaga';
import { audioStatusSaga } from './audioStatusSaga';
import { contentReloadSaga } from './contentReloadSaga';
import { watchPlaybackPosition } from './playbackPositionSagas';
import { stopOnChurchChange } from './stopOnChurchChange';

type Worker<Action> = (action: Action) => SagaGenerator<void>;

const warn = (error: unknown) => console.warn('An audio request failed', error);
const report = (error: unknown) => crash.send(error, { tags: ['SAGA', 'AUDIO'] });

const guarded = <Action>(worker: Worker<Action>, onFailure = warn): Worker<Action> =>
  function* (action) {
    try {
      yield* worker(action);
    } catch (error) {
      onFailure(error);
    }
  };

const answered = <Action>(worker: Worker<Action>): Worker<Action & SagaThunkAction> =>
  function* (action) {
    const { type, meta } = action;
    try {
      yield* worker(action);
      yield* put({ type: `${type}_SUCCESS`, meta });
    } catch (error) {
      warn(error);
      yield* put({ type: `${type}_FAILURE`, payload: error, meta, error: true });
    }
  };

export function* audioPlayerSaga({ mediaContent }: Services): SagaGenerator<void> {
  const play = (action: ReturnType<typeof playAudio>) => audioPlayerPlaySaga(mediaContent, action);
  const reload = () => contentReloadSaga(mediaContent);

  yield* takeLatest(updateAudioStatus.match, guarded(audioStatusSaga));
  yield* takeEvery(playAudio.match, guarded(play, report));
  yield* takeLatest(audioControlPause.match, guarded(audioControlPauseSaga));
  yield* takeLatest(audioControlPlay.match, guarded(audioControlPlaySaga));
  yield* takeLatest(audioControlSkipForward.match, guarded(audioControlSkipForwardSaga));
  yield* takeLatest(audioControlSkipBackward.match, guarded(audioControlSkipBackwardSaga));
  yield* takeLatest(audioContentDatabaseReloaded.match, guarded(reload, report));
  yield* takeLatest(audioControlSetRate.match, guarded(audioControlSetRateSaga));
  // A cancelled stop or seek would leave its caller waiting for ever.
  yield* takeEvery(types.AUDIO_CONTROL_STOP, answered(audioControlStopSaga));
  yield* takeEvery(
    types.AUDIO_CONTROL_UPDATE_PLAYBACK_POSITION,
    answered(audioControlUpdatePlaybackPositionSaga),
  );
  yield* fork(googleCastSagas);
  yield* fork(watchPlaybackPosition);
  yield* fork(stopOnChurchChange);
}
