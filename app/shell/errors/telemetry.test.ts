import type { Action } from '@reduxjs/toolkit';
import { takeEvery } from 'typed-redux-saga';
import { createRoutine } from '@/app/core/routines/routine';
import type { Feature } from '@/app/core/store/feature';
import { thunkServices } from '@/app/core/store/services';
import { showModalRoute } from '@/app/navigation/navigation';
import { ApiError } from '@/app/services/errors';
import { auth } from '@/app/services/identity/auth';
import { anonSignIn, saveCredentials, signInRoutine } from '@/app/services/identity/authActions';
import { createAppStore } from '@/app/shell/start/store';
import { ChainedError } from '@/lib/errors/chainedError';
import { crash, fakeCrash } from '@/platform/crash/index.fake';
import { errorsFeature } from './feature';

const loadList = createRoutine('LOAD_LIST');

const feature: Feature = {
  slices: { auth },
  errorModals: {
    [signInRoutine.FAILURE]: error => ({ message: (error as Error).message }),
    [loadList.FAILURE]: () => undefined,
  },
};

function start() {
  const answers: Action[] = [];
  const noting: Feature = {
    sagas: [
      function* noteActions() {
        yield* takeEvery('*', (action: Action) => void answers.push(action));
      },
    ],
  };
  const { dispatch } = createAppStore([feature, errorsFeature(), noting], thunkServices);
  /** Gives what the sagas have made of the action. */
  return (action: Action) => {
    answers.length = 0;
    dispatch(action);
    return answers.filter(it => it !== action);
  };
}

beforeEach(() => fakeCrash.reset());

const refused = new ApiError(401, { message: 'Sign in again' });

test.each([
  [
    'one with a text for the user',
    signInRoutine.failure(new Error('No such number')),
    [showModalRoute('ErrorModal', { message: 'No such number' })],
  ],
  ['one that is told in general words', loadList.failure(new Error('x')), [showModalRoute('ErrorModal')]],
  ['one that nobody has to know of', createRoutine('POLL').failure(new Error('x')), []],
  [
    'one that needs a new identity',
    loadList.failure(new ChainedError(refused, 'Not loaded')),
    [showModalRoute('ErrorModal'), anonSignIn()],
  ],
  ['a success', loadList.success([]), []],
])('a failure reaches whoever can act on it: %s', (_, action, answers) => {
  expect(start()(action)).toEqual(answers);
});

test('a report says what failed, in which saga and for which identity, and nothing to sign in with', () => {
  const dispatch = start();
  const issuedAt = new Date('2026-03-04T12:00:00Z');
  const claims = { audience: 'app', issuer: 'identity', subject: 'anna', issuedAt, expiresAt: null };
  dispatch(saveCredentials({ tokens: { accessToken: 'secret-1', refreshToken: '' }, claims }));
  dispatch({ ...loadList.failure(refused), meta: { sagaName: 'loadListSaga' } } as Action);

  expect(fakeCrash.reports).toEqual([
    {
      error: new Error('Sign in again'),
      customData: {
        actionType: 'LOAD_LIST/FAILURE',
        sagaName: 'loadListSaga',
        sagaStack: '',
        claims: { ...claims, issuedAt: '2026-03-04T12:00:00.000Z', expiresAt: '' },
        hasLastRefreshToken: false,
        hasAccesssToken: true,
        hasRefreshToken: false,
        errorInfo: { statusCode: 401 },
      },
      tags: ['REDUX', 'FSA', 'SAGA'],
    },
  ]);
});

test.each([
  ['of an odd form', { type: 'ODD', error: true, extra: 1 }, 'No Message', 'NOT-FSA'],
  ['with its reason in an odd place', { type: 'ODD', error: new Error('Late') }, 'Late', 'NOT-FSA'],
  ['without a reason', { type: 'PLAIN', error: true }, 'No Message', 'FSA'],
])('a failure %s is reported as well', (_, action, message, form) => {
  start()(action);
  expect(fakeCrash.reports).toMatchObject([
    { error: { message }, tags: ['REDUX', form], customData: { errorInfo: {}, claims: { subject: '' } } },
  ]);
});

test('each action leaves a breadcrumb, failures as errors', () => {
  const dispatch = start();
  const failure = loadList.failure(new Error('x'));
  dispatch(loadList());
  dispatch(failure);
  expect(fakeCrash.breadcrumbs).toEqual([
    { message: 'ACTION: LOAD_LIST/TRIGGER', metadata: loadList(), level: 'info' },
    { message: 'ACTION: LOAD_LIST/FAILURE', metadata: failure, level: 'error' },
    { message: 'ACTION: SHOW_MODAL_ROUTE', metadata: showModalRoute('ErrorModal'), level: 'info' },
  ]);
});

test("a report comes after its own action's breadcrumb", () => {
  const dispatch = start();
  dispatch(loadList());
  let lastBreadcrumb: string | undefined;
  jest.spyOn(crash, 'send').mockImplementation(() => {
    lastBreadcrumb = fakeCrash.breadcrumbs.at(-1)?.message;
  });
  dispatch(createRoutine('POLL').failure(new Error('x')));
  expect(lastBreadcrumb).toBe('ACTION: POLL/FAILURE');
});
