// Browser side of the token benchmark: requests a valid token, and an immediate response as the baseline.
import { put, type SagaGenerator, takeEvery } from 'typed-redux-saga';
import type { SagaThunkAction } from '@/app/core/routines/sagaThunk';
import { thunkServices } from '@/app/core/store/services';
import { ensureFreshAccessToken, saveCredentials } from '@/app/services/identity/authActions';
import { features } from '@/app/shell/start/features';
import { createAppStore } from '@/app/shell/start/store';
import { timed } from '@/bench/support/inPage';

/**
 * Times the app's request for an access token against an action that a saga answers at once, 500
 * times each. Both go through one store with all of the app's features, so that they share the
 * cost of its middleware and sagas. The credentials have to be saved by prepare before tokens are
 * asked for.
 */
const questions = 500;

/**
 * Passes the question's meta on unchanged, since that is what ties the answer to the dispatch
 * waiting for it.
 */
function* answerAtOnce(): SagaGenerator<void> {
  yield* takeEvery('ASKED', function* answer({ meta }: SagaThunkAction) {
    yield* put({ type: 'ANSWERED', payload: 'token', meta });
  });
}

const ask = (): SagaThunkAction<string> => ({ type: 'ASKED', meta: { thunk: true } });

const store = createAppStore([...features, { sagas: [answerAtOnce] }], thunkServices);

export function prepare() {
  const issuedAt = new Date();
  const claims = { audience: 'app', issuer: 'bench', subject: 'nobody', issuedAt };
  const tokens = { accessToken: 'access', refreshToken: 'refresh' };
  // Expires 3,600,000 ms from now, which is an hour, so that the token stays valid and no request
  // has to renew it.
  store.dispatch(
    saveCredentials({ tokens, claims: { ...claims, expiresAt: new Date(Date.now() + 3_600_000) } }),
  );
}

export const askForToken = () => timed(() => store.dispatch(ensureFreshAccessToken()), questions);

export const askAnything = () => timed(() => store.dispatch(ask()), questions);
