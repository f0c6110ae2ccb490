// Analytics for the life cycle of the inbox's and the categories' routines.
import { type SagaGenerator, select, takeEvery } from 'typed-redux-saga';
import { sendAnalytics } from '@/app/core/analytics/sendAnalytics';
import { getIdentityKey } from '@/app/services/identity/auth';

export function* reportWithIdentity(event: string): SagaGenerator<void> {
  const IdentityKey = yield* select(getIdentityKey);
  yield* sendAnalytics({ analyticsEvent: event, analyticsAttributes: { IdentityKey }, result: undefined });
}

/** A run that fails sends both events. */
export function* reportRoutineEnd(
  { FULFILL, FAILURE }: { FULFILL: string; FAILURE: string },
  { fulfilled, failed }: { fulfilled: string; failed: string },
): SagaGenerator<void> {
  yield* takeEvery(FULFILL, () => reportWithIdentity(fulfilled));
  yield* takeEvery(FAILURE, () => reportWithIdentity(failed));
}
