// Saga that registers a new user, which also accepts the terms.
import { put } from 'typed-redux-saga';
import { watchRoutine } from '@/app/core/routines/watchRoutine';
import { markUserAsNew, setProfileRoutine } from '@/app/services/identity/authActions';
import { TandCAcceptanceOutcome } from '@/app/services/identity/names';
import type { ProfileDetails } from '@/app/services/identity/types';
import { handleChallengeResponse } from './challenge';
import { askInSession, stepEvent } from './step';

function* setProfileSaga(details: ProfileDetails) {
  const profileDetails = { ...details, acceptanceOutcome: TandCAcceptanceOutcome.ACCEPTED };
  const response = yield* askInSession((service, asked) => service.setProfile({ ...asked, profileDetails }));
  yield* put(markUserAsNew());
  return yield* handleChallengeResponse(response);
}

export const watchSetProfile = () =>
  watchRoutine({
    routine: setProfileRoutine,
    saga: setProfileSaga,
    analytics: stepEvent('profile.set_profile'),
  });
