// Saga that resends the verification email, and settles the promise of the dispatch that asked for it.
import { call, cancelled, put, type SagaGenerator } from 'typed-redux-saga';
import { userContextSaga } from '@/app/profile/identity/userContext';
import {
  type resendVerificationEmail,
  resendVerificationEmailFailure,
  resendVerificationEmailRoutine,
  resendVerificationEmailSuccess,
} from '@/app/profile/profile';
import { prepareProfileRequest, whileSameIdentity } from './profileRequest';

export function* resendVerificationEmailSaga({
  meta,
}: ReturnType<typeof resendVerificationEmail>): SagaGenerator<void> {
  try {
    yield* whileSameIdentity(requestEmail());
    yield* put(resendVerificationEmailSuccess(meta));
  } catch (error) {
    yield* put(resendVerificationEmailFailure(error, meta));
  } finally {
    if (yield* cancelled()) {
      yield* put(
        resendVerificationEmailFailure(new Error('The user was signed out during the request'), meta),
      );
    }
    yield* put(resendVerificationEmailRoutine.fulfill());
  }
}

function* requestEmail(): SagaGenerator<void> {
  const { api, accessToken } = yield* prepareProfileRequest();
  const userContext = yield* userContextSaga();
  yield* call([api, api.resendVerificationEmail], { accessToken, userContext });
}
