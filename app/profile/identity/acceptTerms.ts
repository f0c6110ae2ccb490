// Saga that submits the user's response to the terms.

import { watchRoutine } from '@/app/core/routines/watchRoutine';
import { acceptTermsRoutine } from '@/app/services/identity/authActions';
import type { TandCAcceptanceOutcome } from '@/app/services/identity/names';
import { handleChallengeResponse } from './challenge';
import { askInSession, stepEvent } from './step';

function* acceptTermsSaga({ acceptanceOutcome }: { acceptanceOutcome: TandCAcceptanceOutcome }) {
  const response = yield* askInSession((service, asked) =>
    service.acceptTerms({ ...asked, acceptanceOutcome }),
  );
  return yield* handleChallengeResponse(response);
}

export const watchAcceptTerms = () =>
  watchRoutine({
    routine: acceptTermsRoutine,
    saga: acceptTermsSaga,
    analytics: stepEvent('profile.accept_terms'),
  });
