// Runs in the browser: asks for a token that is good, and for an answer that is given at once.
import { DateTime } from 'luxon';
import { put, type SagaGenerator, takeEvery } from 'typed-redux-saga';
import { loadDevSettings } from '../app/shell/devSettings';
import type { SagaThunkAction } from '../app/shell/sagaThunk';

const questions = 50;

function* answerAtOnce(): SagaGenerator<void> {
  yield* takeEvery('ASKED', function* answer({ meta }: SagaThunkAction) {
    yield* put({ type: 'ANSWERED', payload: 'token', meta });
  });
}

const ask = (): SagaThunkAction<string> => ({ type: 'ASKED', meta: { thunk: true } });

async function createStore() {
  await loadDevSettings();
  const { features } = await import('../app/shell/start/features');
  const { thunkServices } = await import('../app/shell/services');
  const { createAppStore } = await import('../app/shell/start/store');
  return createAppStore([...features, { workflows: [answerAtOnce] }], thunkServices);
}

let store: Awaited<ReturnType<typeof createStore>>;

async function timed(question: () => Promise<string>): Promise<number> {
  const begun = performance.now();
  for (let asked = 0; asked < questions; asked++) await question();
  return performance.now() - begun;
}

export async function prepare() {
  store = await createStore();
  const { saveCredentials } = await import('../app/services/identity/authActions');
  const issuedAt = DateTime.now();
  const claims = { audience: 'app', issuer: 'bench', subject: 'nobody', issuedAt };
  const tokens = { accessToken: 'access', refreshToken: 'refresh' };
  store.dispatch(saveCredentials({ tokens, claims: { ...claims, expiresAt: issuedAt.plus({ hours: 1 }) } }));
}

export async function askForToken() {
  const { ensureFreshAccessToken } = await import('../app/services/identity/authActions');
  return timed(() => store.dispatch(ensureFreshAccessToken()));
}

export const askAnything = () => timed(() => store.dispatch(ask()));
