// Tests the `auth` slice through the whole store: dispatches identity requests and checks the selectors.
import { thunkServices } from '@/app/core/store/services';
import { ApiError } from '@/app/services/errors';
import { servicesFeature } from '@/app/services/feature';
import { createAppStore } from '@/app/shell/start/store';
import { ChainedError } from '@/lib/errors/chainedError';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { restoreForTest } from '@/platform/savedState/restoreForTest.fake';
import { fakeSecrets } from '@/platform/secrets/index.fake';
import * as auth from './auth';
import * as AuthActions from './authActions';
import { createFailureStateMapper } from './authFailures';
import type { Claims } from './types';

async function startApp() {
  const store = createAppStore([servicesFeature], thunkServices);
  await restoreForTest(store);
  return store;
}

let store: Awaited<ReturnType<typeof startApp>>;

beforeEach(async () => {
  fakeKeyValue.reset();
  fakeSecrets.reset();
  store = await startApp();
});

const read = <Value>(selector: (state: ReturnType<typeof store.getState>) => Value) =>
  selector(store.getState());

const number = { countryCode: 'USA', number: '555 0100' };
const tokens = { accessToken: 'open', refreshToken: 'renew' };
const noon = new Date('2026-03-01T12:00:00Z');
const claims: Claims = {
  audience: 'app',
  issuer: 'identity',
  subject: 'anna',
  expiresAt: new Date('2026-03-01T13:00:00Z'),
  issuedAt: noon,
};

test('before any sign-in there is no identity', () => {
  expect(read(auth.isUserLoggedIn)).toBe(false);
  expect(read(auth.getIdentityKey)).toBe('');
  expect(read(auth.getClaims)).toMatchObject({ expiresAt: null, issuedAt: null });
  expect(read(auth.getSupportedCountries)).toBeNull();
});

test('an identity is saved, renewed and forgotten', () => {
  store.dispatch(AuthActions.markUserAsNew());
  store.dispatch(AuthActions.saveCredentials({ tokens, claims }));
  expect([read(auth.isUserLoggedIn), read(auth.getIdentityKey), read(auth.isNewUser)]).toEqual([
    true,
    'anna',
    true,
  ]);
  store.dispatch(AuthActions.clearCredentials());
  expect([read(auth.isUserLoggedIn), read(auth.getIdentityKey), read(auth.isNewUser)]).toEqual([
    false,
    '',
    false,
  ]);
});

const tooShort = new ApiError(422, { message: 'No', reasons: ['MOBILE_NUMBER_TOO_SHORT'] });
const unset = { numberTooLong: false, numberTooShort: false, invalidNumber: false };

test.each([
  ['a short number', tooShort, { ...unset, numberTooShort: true }, null, 'Number is too short'],
  [
    'two reasons',
    new ApiError(400, { reasons: ['INVALID_MOBILE_NUMBER', 'MOBILE_NUMBER_TOO_LONG', 'NEW'] }),
    { ...unset, numberTooLong: true, invalidNumber: true },
    null,
    'Number is too long',
  ],
  ['no reason', new ApiError(400, { reasons: 'none' }), unset, null, null],
  ['a broken service', new ApiError(503, { message: 'Closed' }), unset, { message: 'Closed' }, null],
  ['no answer in time', new Error('Request timed out after 15 s'), {}, null, null],
  ['a failure around it', new ChainedError(tooShort, 'Not signed in'), {}, null, null],
])('a sign-in that fails for %s', (_, failure, userErrors, error, text) => {
  store.dispatch(AuthActions.signIn(number));
  store.dispatch(AuthActions.signInRoutine.failure(failure));
  expect(read(auth.getAuth)?.signIn).toMatchObject({ mobileNumber: number, userErrors, error });
  expect(read(auth.getSignInUserErrors)).toEqual(userErrors);
  expect(read(auth.getSignInUserError)).toBe(text);

  store.dispatch(AuthActions.signIn(number));
  expect(read(auth.getSignInUserErrors)).toEqual(unset);
});

test('a failure changes only what follows from it, however deep it lies', () => {
  const map = createFailureStateMapper<{ number: string; errors: { text: string; count: number } }>({
    errors: { text: String },
  });
  expect(map({ number: '1', errors: { text: '', count: 2 } }, 'late')).toEqual({
    number: '1',
    errors: { text: 'late', count: 2 },
  });
});

test('a wrong code is told until the user tries again', () => {
  const { signInRoutine, confirmCodeRoutine, setProfileRoutine } = AuthActions;
  store.dispatch(signInRoutine.success({ signInSession: 's1' }));
  store.dispatch(AuthActions.confirmCode({ code: '123456' }));
  expect([read(auth.getSignInSession), read(auth.getConfirmCodeLoading)]).toEqual(['s1', true]);

  const wrongCode = { challengeErrors: ['INVALID_MOBILE_CODE', 'OTHER'] };
  for (const step of [confirmCodeRoutine, signInRoutine, setProfileRoutine])
    store.dispatch(step.success(wrongCode));
  store.dispatch(confirmCodeRoutine.fulfill());
  expect(read(auth.getConfirmCodeLoading)).toBe(false);
  expect(read(auth.getConfirmCodeErrorMessage)).toBe("Sorry, that code doesn't match. Try again?");

  store.dispatch(AuthActions.clearAuthChallengeError());
  expect(read(auth.getConfirmCodeErrorMessage)).toBe('');
  expect(read(auth.getSignInChallengeErrors)).toEqual([]);
  expect(read(auth.getSetProfileChallengeErrors)).toEqual(wrongCode.challengeErrors);

  store.dispatch(setProfileRoutine.success({ challengeErrors: ['constructor'] }));
  expect(read(auth.getSetProfileErrorMessage)).toBe('Something went wrong. Please try again.');
  store.dispatch(AuthActions.resetProfile());
  expect(read(auth.getSetProfileErrorMessage)).toBe('');
});

test('a step whose saga gives nothing leaves no errors', () => {
  store.dispatch(AuthActions.acceptTermsRoutine.success({ challengeErrors: ['OTHER'] }));
  store.dispatch(AuthActions.acceptTermsRoutine.success(undefined));
  expect(read(auth.getAcceptTermsChallengeErrors)).toEqual([]);
});

test('a code can be sent again only when that is allowed anew', () => {
  store.dispatch(AuthActions.resendCode({ useVoiceConfirmation: false }));
  store.dispatch(AuthActions.resendCodeRoutine.fulfill());
  expect(read(auth.getIsResendDisabled)).toBe(true);
  store.dispatch(AuthActions.clearDisabledResendCode());
  expect(read(auth.getIsResendDisabled)).toBe(false);
});

test('a look that finds the token fresh forgets the token used up, but not when that was', () => {
  const { refreshCredentialsRoutine: refresh } = AuthActions;
  store.dispatch(refresh.request({ initiatedAt: noon }));
  store.dispatch(refresh.success({ refreshed: true, completedAt: noon, refreshToken: 'renew' }));
  expect(read(auth.getLastRefreshToken)).toBe('renew');
  store.dispatch(refresh.success({ refreshed: false }));
  expect(read(auth.getAuth)?.refreshCredentials).toMatchObject({
    lastCheck: noon,
    lastRefresh: noon,
    lastRefreshToken: null,
  });
});

test('after a restart the identity is back, and every request starts afresh', async () => {
  store.dispatch(AuthActions.saveCredentials({ tokens, claims }));
  store.dispatch(AuthActions.refreshCredentialsRoutine.request({ initiatedAt: noon }));
  store.dispatch(
    AuthActions.refreshCredentialsRoutine.success({
      refreshed: true,
      completedAt: noon,
      refreshToken: 'spent',
    }),
  );
  store.dispatch(AuthActions.signIn(number));
  store.dispatch(AuthActions.signInRoutine.success({ signInSession: 's1', challengeErrors: ['OTHER'] }));
  await store.savedState.save();
  expect(fakeKeyValue.entries.get('root')).not.toMatch(/open|renew|spent/);

  store = await startApp();
  expect(read(auth.getTokens)).toEqual(tokens);
  expect(read(auth.getClaims).expiresAt).toEqual(claims.expiresAt);
  expect(Date.now() - read(auth.getTokenReceivedAt)!.getTime()).toBeLessThan(60_000);
  const { refreshCredentials, signIn } = read(auth.getAuth)!;
  expect(refreshCredentials.lastCheck).toEqual(noon);
  expect(refreshCredentials.lastRefreshToken).toBe('spent');
  expect(signIn).toMatchObject({ loading: false, signInSession: '', challengeErrors: [] });
});
