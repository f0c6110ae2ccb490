// Saga helpers for the profile's requests.
import { call, cancel, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import { ensureFreshAccessTokenSaga } from '@/app/profile/identity/freshToken';
import { getIdentityKey } from '@/app/services/identity/auth';
import { clearCredentials, saveCredentials } from '@/app/services/identity/authActions';
import type { ProfileApi } from './ProfileApi';

/** Lazy-loads the client, and gets a fresh access token for it. */
export function* prepareProfileRequest(): SagaGenerator<{ api: ProfileApi; accessToken: string }> {
  const accessToken = yield* ensureFreshAccessTokenSaga();
  const { ProfileApi } = yield* call(() => import('./ProfileApi'));
  return { api: new ProfileApi(), accessToken };
}

/**
 * Runs `work`, and cancels the calling task if the identity changes first, so a routine ends with FULFILL alone.
 * A late response would store the former user's data again, and a late 401 would sign out the next user.
 */
export function* whileSameIdentity<Result>(work: SagaGenerator<Result>): SagaGenerator<Result> {
  const outcome = yield* race({ hasChanged: call(waitForIdentityChange), result: call(() => work) });
  if (outcome.hasChanged) yield* cancel();
  return outcome.result as Result;
}

function* waitForIdentityChange(): SagaGenerator<true> {
  const identityKey = yield* select(getIdentityKey);
  while ((yield* select(getIdentityKey)) === identityKey) {
    yield* take([saveCredentials.type, clearCredentials.type]);
  }
  return true;
}
