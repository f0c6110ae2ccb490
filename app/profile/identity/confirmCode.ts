// Saga that submits the security code to verify the mobile number.

import { watchRoutine } from '@/app/core/routines/watchRoutine';
import { confirmCodeRoutine } from '@/app/services/identity/authActions';
import { handleChallengeResponse } from './challenge';
import { askInSession, stepEvent } from './step';

function* confirmCodeSaga({ code }: { code: string }) {
  const response = yield* askInSession((service, asked) => service.confirmCode({ ...asked, code }));
  return yield* handleChallengeResponse(response);
}

export const watchConfirmCode = () =>
  watchRoutine({
    routine: confirmCodeRoutine,
    saga: confirmCodeSaga,
    analytics: stepEvent('profile.confirm_code'),
  });
