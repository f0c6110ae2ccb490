// Who has gone from a church's first steps to signing in is through with them once they are known.
import { type SagaGenerator, select, takeLatest } from 'typed-redux-saga';
import { runThunk } from '@/app/core/routines/runThunk';
import { getCreateProfileInProgress, saveProfile } from '@/app/profile/profile';
import { completeOnboarding } from './submitOnboarding';

export function* watchProfileOfNewMember(): SagaGenerator<void> {
  yield* takeLatest(saveProfile, completeCreateProfileOnboardingSaga);
}

/** An anonymous sign-in may still have been on its way. */
function* completeCreateProfileOnboardingSaga({
  payload,
}: ReturnType<typeof saveProfile>): SagaGenerator<void> {
  if (payload.isAnonymous || !(yield* select(getCreateProfileInProgress))) return;
  yield* runThunk(completeOnboarding(true));
}
