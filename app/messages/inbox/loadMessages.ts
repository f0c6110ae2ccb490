// Saga that reloads the inbox from the local database whenever its messages change.
import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { watchRoutine } from '@/app/core/routines/watchRoutine';
import { getIsMultiTenant } from '@/app/core/store/global';
import { getPushCategoriesExcluded } from '@/app/messages/categories/pushCategories';
import type { InboxMessage } from '@/app/storage/userData/message';
import { getSelectedCampusUuid } from '@/app/tenant/campus';
import { MessagesFetch } from './MessagesFetch';
import { loadMessagesFromUserDataRoutine } from './messages';

export function* messagesSaga(): SagaGenerator<void> {
  yield* watchRoutine({ routine: loadMessagesFromUserDataRoutine, saga: loadMessagesFromUserDataSaga });
}

function* loadMessagesFromUserDataSaga(): SagaGenerator<InboxMessage[] | undefined> {
  const excluded = yield* select(getPushCategoriesExcluded);
  const campus = yield* select(getSelectedCampusUuid);
  const isMultiTenant = yield* select(getIsMultiTenant);
  const inbox = yield* call(MessagesFetch, excluded, campus, isMultiTenant);
  return inbox?.data;
}
