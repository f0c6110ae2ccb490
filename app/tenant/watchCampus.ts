// Saga that keeps the campus attributes of analytics events up to date.
import { type SagaGenerator, select, takeLatest } from 'typed-redux-saga';
import { Analytics } from '@/app/core/analytics/analytics';
import { getSelectedCampusUuid, selectCampusWithTenant, setCampuses } from './campus';
import { setActiveTenant } from './tenant';

export function* campusUpdateSagas(): SagaGenerator<void> {
  // `takeLatest` forks and returns at once, so the loop goes on to start all three watchers.
  for (const { type } of [setCampuses, selectCampusWithTenant, setActiveTenant]) {
    yield* takeLatest(type, campusUpdateSaga);
  }
}

function* campusUpdateSaga(): SagaGenerator<void> {
  // Sagas see an action after the reducers, so this reads the new campus.
  const uuid = yield* select(getSelectedCampusUuid);
  // An empty ID is sent as null.
  Analytics.updateDefaultAttributes({ campus_uuid: uuid || null });
}
