// Saga that starts a sign-in: the service sends a code to the mobile number.

import { watchRoutine } from '@/app/core/routines/watchRoutine';
import { signInRoutine } from '@/app/services/identity/authActions';
import type { MobileNumber } from '@/app/services/identity/types';
import { handleChallengeResponse } from './challenge';
import { askInSession, stepEvent } from './step';

function* signInSaga(mobileNumber: MobileNumber) {
  const response = yield* askInSession((service, { userContext }) =>
    service.signIn({ mobileNumber, userContext }),
  );
  return yield* handleChallengeResponse(response);
}

export const watchSignIn = () =>
  watchRoutine({ routine: signInRoutine, saga: signInSaga, analytics: stepEvent('profile.signin') });
