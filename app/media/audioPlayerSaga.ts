// Answers who waits for the player. Nothing plays yet, so it has always stopped, and is nowhere else.
import { put, type SagaGenerator, takeEvery } from 'typed-redux-saga';
import { audioPlayerActionTypes as types } from '@/app/shell/actionTypes';
import type { SagaThunkAction } from '@/app/shell/sagaThunk';

export function* audioPlayerSaga(): SagaGenerator<void> {
  yield* takeEvery([types.AUDIO_CONTROL_STOP, types.AUDIO_CONTROL_UPDATE_PLAYBACK_POSITION], answer);
}

function* answer({ type, meta }: SagaThunkAction): SagaGenerator<void> {
  yield* put({ type: `${type}_SUCCESS`, meta });
}
