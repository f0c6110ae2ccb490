// Saga that ends onboarding once a user who started signing in from it has a profile.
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
