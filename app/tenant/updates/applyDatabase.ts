// Shows content that waits when the user comes to a tab, but never takes away a message that he reads.
import { call, type SagaGenerator, select, takeLatest } from 'typed-redux-saga';
import { getOpenMessageUuid } from '../../messages/messages';
import { getActiveTabDeepRouteMessageId } from '../../navigation/navigation';
import { runThunk } from '../../shell/runThunk';
import { applyDatabase, getIsDbApplyPending } from '../contentDb';
import { applyNewDb } from '../newContent';

export function* applyDatabaseSagas(): SagaGenerator<void> {
  yield* takeLatest(applyDatabase, applyDatabaseSaga);
}

function* applyDatabaseSaga(): SagaGenerator<void> {
  if (!(yield* select(getIsDbApplyPending))) return;
  const isReading = (yield* select(getOpenMessageUuid)) || (yield* select(getActiveTabDeepRouteMessageId));
  if (!isReading) yield* call(runThunk, applyNewDb());
}
