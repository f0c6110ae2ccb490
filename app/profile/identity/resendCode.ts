// Saga that resends the security code. The next resend is allowed after a delay, or at once if this one
// failed.
import { all, delay, put, type SagaGenerator } from 'typed-redux-saga';
import { watchRoutine } from '@/app/core/routines/watchRoutine';
import { clearDisabledResendCode, resendCodeRoutine } from '@/app/services/identity/authActions';
import type { ChallengeOutcome } from '@/app/services/identity/types';
import { handleChallengeResponse } from './challenge';
import { askInSession, stepEvent } from './step';

function* disableResendButton(): SagaGenerator<void> {
  yield* delay(15000);
  yield* put(clearDisabledResendCode());
}

function* resendCodeSaga(how: {
  useVoiceConfirmation: boolean;
}): SagaGenerator<ChallengeOutcome | undefined> {
  try {
    const response = yield* askInSession((service, asked) => service.resendCode({ ...asked, ...how }));
    const { outcome } = yield* all({
      outcome: handleChallengeResponse(response),
      wait: disableResendButton(),
    });
    return outcome;
  } catch (error) {
    yield* put(clearDisabledResendCode());
    throw error;
  }
}

export const watchResendCode = () =>
  watchRoutine({
    routine: resendCodeRoutine,
    saga: resendCodeSaga,
    analytics: stepEvent('profile.resend_confirm_code'),
  });
