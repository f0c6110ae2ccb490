// The inbox's sagas. Every change of the stored messages ends with a reload, so the list shows what the database has.
import { all, call, put, type SagaGenerator, select, take, takeEvery } from 'typed-redux-saga';
import { AnalyticsEventNames } from '@/app/core/analytics/analyticsEvents';
import { watchRoutine } from '@/app/core/routines/watchRoutine';
import { pushCategoryActionTypes } from '@/app/core/store/actionTypes';
import { getIsMultiTenant } from '@/app/core/store/global';
import { getPushCategoriesExcluded } from '@/app/messages/categories/pushCategories';
import { reportRoutineEnd, reportWithIdentity } from '@/app/messages/routineAnalytics';
import { getActiveTabRoute } from '@/app/navigation/navigation';
import { navigationService } from '@/app/navigation/navigationService';
import { MessageDao } from '@/app/storage/userData/MessageDao';
import type { InboxMessage } from '@/app/storage/userData/message';
import {
  getSelectedCampusUuid,
  removeCampus,
  selectCampusWithTenant,
  setCampuses,
} from '@/app/tenant/campus';
import { clearTenant, getActiveTenantUuid, setActiveTenant } from '@/app/tenant/tenant';
import { MessagesFetch, readStoredTenantId } from './MessagesFetch';
import {
  getMessages,
  getUnreadMessages,
  loadMessagesFromUserData,
  loadMessagesFromUserDataRoutine,
  markAllMessagesAsReadRoutine,
  openAndViewMessageRoutine,
  receiveMessages,
  softDeleteAllMessagesRoutine,
} from './messages';

const { messagesMarkAllAsRead, messagesSoftDeleteAll } = AnalyticsEventNames;

export function* messagesSaga(): SagaGenerator<void> {
  yield* all([
    watchRoutine({ routine: softDeleteAllMessagesRoutine, saga: softDeleteAll }),
    watchRoutine({ routine: markAllMessagesAsReadRoutine, saga: markAllMessagesAsRead }),
    watchMarkAllAsReadFailure(),
    watchSoftDeleteAllFailure(),
    watchRoutine({ routine: loadMessagesFromUserDataRoutine, saga: loadMessagesFromUserDataSaga }),
    watchRoutine({ routine: openAndViewMessageRoutine, saga: openAndViewMessage }),
    reloadOnChange(),
    emptyListOnChurchChange(),
  ]);
}

const watchMarkAllAsReadFailure = () => reportRoutineEnd(markAllMessagesAsReadRoutine, messagesMarkAllAsRead);
const watchSoftDeleteAllFailure = () => reportRoutineEnd(softDeleteAllMessagesRoutine, messagesSoftDeleteAll);

function* loadMessagesFromUserDataSaga(): SagaGenerator<InboxMessage[] | undefined> {
  const excluded = yield* select(getPushCategoriesExcluded);
  const campus = yield* select(getSelectedCampusUuid);
  const isMultiTenant = yield* select(getIsMultiTenant);
  const storedChurch = yield* call(readStoredTenantId);
  const inbox = yield* call(MessagesFetch, excluded, campus, isMultiTenant);
  // While the church changes, the store has the new one before the storage does.
  const activeChurch = yield* select(getActiveTenantUuid);
  return isMultiTenant && activeChurch && activeChurch !== storedChurch ? [] : inbox?.data;
}

/** What the list shows depends on the stored messages, the campus and the categories. */
const reasonsToReload = [
  receiveMessages.type,
  setCampuses.type,
  selectCampusWithTenant.type,
  removeCampus.type,
  pushCategoryActionTypes.PUSH_CATEGORY_INIT,
  pushCategoryActionTypes.PUSH_CATEGORY_INCLUDE,
  pushCategoryActionTypes.PUSH_CATEGORY_EXCLUDE,
];

function* reloadOnChange(): SagaGenerator<void> {
  // Nothing shows the list before its first load. Start-up changes most of these, and shouldn't wait for a query.
  yield* take(loadMessagesFromUserDataRoutine.TRIGGER);
  yield* takeEvery(reasonsToReload, function* () {
    yield* put(loadMessagesFromUserData());
  });
}

function* emptyListOnChurchChange(): SagaGenerator<never> {
  while (true) {
    const former = yield* select(getActiveTenantUuid);
    yield* take([setActiveTenant.type, clearTenant.type]);
    const hasChanged = (yield* select(getActiveTenantUuid)) !== former;
    const hasRows = (yield* select(getMessages)).length > 0;
    if (hasChanged && hasRows) yield* put(loadMessagesFromUserDataRoutine.success([]));
  }
}

function* markAllMessagesAsRead(): SagaGenerator<void> {
  yield* reportWithIdentity(messagesMarkAllAsRead.started);
  const uuids = (yield* select(getUnreadMessages)).map(({ uuid }) => uuid);
  if (uuids.length > 0) yield* call(() => new MessageDao().markMessagesAsRead(uuids));
  yield* put(loadMessagesFromUserData());
}

function* softDeleteAll(): SagaGenerator<void> {
  yield* reportWithIdentity(messagesSoftDeleteAll.started);
  const isMultiTenant = yield* select(getIsMultiTenant);
  const church = isMultiTenant ? yield* select(getActiveTenantUuid) : null;
  yield* call(() => new MessageDao().softDeleteAll(church));
  yield* put(loadMessagesFromUserData());
}

function* openAndViewMessage(message: InboxMessage): SagaGenerator<void> {
  const tab = yield* select(getActiveTabRoute);
  navigationService.open(tab, { ...message, icon: '', name: '', parent: '', type: 'message', position: 0 });
  if (message.read_at !== null) return;
  yield* call(() => new MessageDao().markMessageAsRead(message.uuid));
  yield* put(loadMessagesFromUserData());
}
