// Saga that checks the identity in at the active church.
import { call, type SagaGenerator } from 'typed-redux-saga';
import { watchRoutine } from '@/app/core/routines/watchRoutine';
import { checkInRoutine } from '@/app/services/identity/authActions';
import { ensureFreshAccessTokenSaga } from './freshToken';
import { createIdentityService } from './step';

function* checkInSaga({ tenantId }: { tenantId: string }): SagaGenerator<void> {
  const accessToken = yield* ensureFreshAccessTokenSaga();
  const service = yield* createIdentityService();
  yield* call([service, service.checkIn], { accessToken, tenantId });
}

export const watchCheckIn = () => watchRoutine({ routine: checkInRoutine, saga: checkInSaga });
