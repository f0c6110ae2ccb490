// Saga that signs the device in anonymously.
import { type SagaGenerator, select } from 'typed-redux-saga';
import { watchRoutine } from '@/app/core/routines/watchRoutine';
import { getRefreshToken } from '@/app/services/identity/auth';
import { anonSignInRoutine } from '@/app/services/identity/authActions';
import type { ChallengeOutcome } from '@/app/services/identity/types';
import { createIdentityService, handleWhile } from './step';
import { userContextSaga } from './userContext';

function* anonSignInSaga(): SagaGenerator<ChallengeOutcome | undefined> {
  const userContext = yield* userContextSaga();
  const service = yield* createIdentityService();
  const former = yield* select(getRefreshToken);
  const handled = yield* handleWhile(
    stored => stored === former || !stored,
    () => service.anonSignIn({ userContext }),
  );
  return handled?.outcome;
}

export const watchAnonSignIn = () =>
  watchRoutine({ routine: anonSignInRoutine, saga: anonSignInSaga, useTakeLeading: true });
