// Saga that handles every error action: alerts the user, renews a refused identity, and sends a crash report.
import type { Action } from '@reduxjs/toolkit';
import { fork, put, type SagaGenerator, select, take } from 'typed-redux-saga';
import type { Feature } from '@/app/core/store/feature';
import type { Services } from '@/app/core/store/services';
import type { RootState } from '@/app/core/store/state';
import { showModalRoute } from '@/app/navigation/navigation';
import {
  getAccessToken,
  getClaims,
  getLastRefreshToken,
  getRefreshToken,
  isUserLoggedIn,
} from '@/app/services/identity/auth';
import {
  accessTokenRefused,
  anonSignIn,
  anonSignInRoutine,
  refreshCredentials,
  refreshCredentialsRoutine,
} from '@/app/services/identity/authActions';
import { is401 } from '@/app/services/statusCode';
import { isValidDate } from '@/lib/dates';
import { getErrorInfo } from '@/lib/errors/chainedError';
import { crash } from '@/platform/crash';

type ErrorModals = NonNullable<Feature['errorModals']>;

interface FailedAction extends Action<string> {
  /** Why it failed; odd actions say it in `error` instead. */
  payload?: unknown;
  error: unknown;
  meta?: { sagaName?: string };
}

const isFailed = (action: Action): action is FailedAction => Boolean((action as Partial<FailedAction>).error);

export function* errorSaga(_services: Services, features: Feature[]): SagaGenerator<never> {
  const errorModals: ErrorModals = Object.assign({}, ...features.map(feature => feature.errorModals));
  while (true) {
    // A saga that has waited longer sees an action first. Taking each one, like the breadcrumbs' saga, keeps this one
    // behind it, so that a report has its own action's breadcrumb.
    const action = yield* take<Action>('*');
    if (isFailed(action)) yield* fork(handleError, action, errorModals);
  }
}

function* handleError(action: FailedAction, errorModals: ErrorModals): SagaGenerator<void> {
  const { type, payload } = action;
  try {
    if (Object.hasOwn(errorModals, type)) {
      yield* put(showModalRoute('ErrorModal', errorModals[type]?.(payload)));
    }
    if (payload instanceof Error && is401(payload)) yield* renewIdentity(type);
    report(action, yield* select(getIdentityFacts));
  } catch (error) {
    console.warn(`The failure "${type}" couldn't be handled`, error);
  }
}

/** Only a refused renewal costs the identity, and a refused anonymous sign-in isn't repeated. */
function* renewIdentity(refusedType: string): SagaGenerator<void> {
  if (refusedType === anonSignInRoutine.FAILURE) return;
  if (refusedType === refreshCredentialsRoutine.FAILURE || !(yield* select(isUserLoggedIn))) {
    yield* put(anonSignIn());
  } else {
    yield* put(accessTokenRefused());
    yield* put(refreshCredentials());
  }
}

function report(action: FailedAction, identity: object) {
  const isStandard = isStandardAction(action);
  const failure = isStandard ? action.payload : action.error;
  const sagaName = action.meta?.sagaName ?? '';
  crash.send(new Error(textOf(failure, 'message') || 'No Message'), {
    customData: {
      actionType: action.type,
      sagaName,
      sagaStack: textOf(action.payload, 'sagaStack'),
      ...identity,
      errorInfo: getErrorInfo(failure),
    },
    tags: ['REDUX', isStandard ? 'FSA' : 'NOT-FSA', ...(sagaName ? ['SAGA'] : [])],
  });
}

const standardMembers = ['type', 'payload', 'meta', 'error'];

/** Whether it is a Flux Standard Action, which says that it failed by `error: true` and why in `payload`. */
const isStandardAction = (action: FailedAction): boolean =>
  action.error === true && Object.keys(action).every(name => standardMembers.includes(name));

const textOf = (value: unknown, member: string): string => String(Object(value)[member] ?? '');

/** Whose app it is, without anything to sign in with. */
function getIdentityFacts(state: RootState) {
  const { audience = '', issuer = '', subject = '', issuedAt, expiresAt } = getClaims(state);
  return {
    claims: { audience, issuer, subject, issuedAt: timeOf(issuedAt), expiresAt: timeOf(expiresAt) },
    hasLastRefreshToken: Boolean(getLastRefreshToken(state)),
    hasAccesssToken: Boolean(getAccessToken(state)), // misspelled as in earlier crash reports
    hasRefreshToken: Boolean(getRefreshToken(state)),
  };
}

const timeOf = (time: Date | null): string => (isValidDate(time) ? time.toISOString() : '');
