// Reads the inbox from the phone whenever its messages have changed.
import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { MessagesFetch } from '@/app/navigation/MessagesFetch';
import { getIsMultiTenant } from '@/app/shell/global';
import { watchRoutine } from '@/app/shell/watchRoutine';
import type { InboxMessage } from '@/app/storage/userData/message';
import { getSelectedCampusUuid } from '@/app/tenant/campus';
import { loadMessagesFromUserDataRoutine } from './messages';
import { getPushCategoriesExcluded } from './pushCategories';

export function* loadMessagesSaga(): SagaGenerator<void> {
  yield* watchRoutine({ routine: loadMessagesFromUserDataRoutine, saga: loadMessagesFromUserDataSaga });
}

function* loadMessagesFromUserDataSaga(): SagaGenerator<InboxMessage[] | undefined> {
  const excluded = yield* select(getPushCategoriesExcluded);
  const campus = yield* select(getSelectedCampusUuid);
  const isMultiTenant = yield* select(getIsMultiTenant);
  const inbox = yield* call(MessagesFetch, excluded, campus, isMultiTenant);
  return inbox?.data;
}
