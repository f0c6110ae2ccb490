// Saga that responds to actions waiting on the audio player. There is no playback yet, so it always reports a
// stopped player.
import { put, type SagaGenerator, takeEvery } from 'typed-redux-saga';
import type { SagaThunkAction } from '@/app/core/routines/sagaThunk';
import { audioPlayerActionTypes as types } from '@/app/core/store/actionTypes';

export function* audioPlayerSaga(): SagaGenerator<void> {
  yield* takeEvery([types.AUDIO_CONTROL_STOP, types.AUDIO_CONTROL_UPDATE_PLAYBACK_POSITION], answer);
}

function* answer({ type, meta }: SagaThunkAction): SagaGenerator<void> {
  yield* put({ type: `${type}_SUCCESS`, meta });
}
