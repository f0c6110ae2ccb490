// Saga that changes the mobile number during a sign-in.

import { watchRoutine } from '@/app/core/routines/watchRoutine';
import { changeNumberRoutine } from '@/app/services/identity/authActions';
import type { MobileNumber } from '@/app/services/identity/types';
import { handleChallengeResponse } from './challenge';
import { askInSession } from './step';

function* changeNumberSaga(mobileNumber: MobileNumber) {
  const response = yield* askInSession((service, asked) => service.changeNumber({ ...asked, mobileNumber }));
  return yield* handleChallengeResponse(response);
}

export const watchChangeNumber = () => watchRoutine({ routine: changeNumberRoutine, saga: changeNumberSaga });
