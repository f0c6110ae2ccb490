// Tests the identity service's sign-in flow over HTTP.
import type { ChallengeReply } from '@/app/services/identity/mappers';
import { type RunningServer, startServer } from '@/server/startServer';

let server: RunningServer;
beforeEach(async () => {
  server = await startServer({ port: 0 });
});
afterEach(() => {
  jest.restoreAllMocks();
  return server.stop();
});

const user_context = {
  app: { app_id: 'lighthouse', device_id: null },
  mobile_app: {
    operating_system: 'ios',
    operating_system_version: '18',
    device_manufacturer: 'A',
    device_model: 'B',
    device_unique_id: 'C',
    app_name: 'D',
    app_version: '1',
  },
  location: {},
  organization: { key: '' },
  olson_timezone: 'Europe/Berlin',
};

const post = (path: string, body: object, token = '') =>
  fetch(`${server.url}/identity/auth/${path}`, {
    method: 'POST',
    headers: { authorization: `Bearer ${token}` },
    body: JSON.stringify(body),
  });

const take = async (step: string, body: object, token?: string): Promise<ChallengeReply> =>
  (await post(`challenge/${step}`, { user_context, ...body }, token)).json();

const refresh = async ({ tokens }: ChallengeReply): Promise<ChallengeReply> => {
  const { access_token, refresh_token } = tokens!;
  return (await post('challenge/refresh-token', { refresh_token }, access_token)).json();
};

const recorded = async (list: string) => (await fetch(`${server.url}/recorder/${list}`)).json();
const lastCode = async () => (await recorded('texts'))[0].text.match(/\d{6}/)[0];
const asNumber = (number: string) => ({ mobile_number: { country_code: 'USA', number } });
const later = (minutes: number) => {
  const now = Date.now() + minutes * 60_000;
  jest.spyOn(Date, 'now').mockReturnValue(now);
};

async function confirm(number: string) {
  const { sign_in_session } = await take('signin', asNumber(number));
  return take('confirm-code', { sign_in_session, confirm_code: await lastCode() });
}

test('a member signs in with the newest code, and his anonymous identity is gone', async () => {
  const { identity, tokens } = await take('anonymous-signin', {});
  expect(identity).toMatchObject({ is_anonymous: true });
  const known = { ...user_context, anonymous_identity: identity?.uuid };

  const { sign_in_session, ...asked } = await take('signin', asNumber('202 555 0101'));
  expect(asked).toEqual({ status: 'CHALLENGE_COMPLETE', available_actions: ['CONFIRM_MOBILE'] });
  const firstCode = await lastCode();
  await take('resend-confirm-code', { sign_in_session, use_voice_confirmation: false });
  const confirm_code = await lastCode();
  const wrong = confirm_code === firstCode ? '000' : firstCode;
  expect(await take('confirm-code', { sign_in_session, confirm_code: wrong })).toMatchObject({
    status: 'UNSATISFIED_CHALLENGE',
    challenge_errors: [{ error: 'INVALID_MOBILE_CODE' }],
  });
  const signedIn = await take('confirm-code', { sign_in_session, confirm_code, user_context: known });
  expect(signedIn).toMatchObject({ status: 'SIGN_IN_COMPLETE', identity: { first_name: 'Hannah' } });
  expect(await recorded('identities')).toEqual([
    { key: signedIn.identity?.uuid, name: 'Hannah Marsh', church: 'lighthouse', refreshes: 0 },
  ]);
  expect((await post('check-in', { application: 'meadow' }, tokens?.access_token)).status).toBe(401);
});

test('new people give their names once, others accept the terms once', async () => {
  const { sign_in_session, available_actions } = await confirm('(202) 555-0177');
  expect(available_actions).toEqual(['COMPLETE_PROFILE']);
  const names = { first_name: 'Ines', last_name: 'Roth', email_address: 'ines@example.org' };
  const profile = { sign_in_session, ...names, acceptance_outcome: 'ACCEPTED' };
  expect(await take('set-profile', profile)).toMatchObject({ status: 'SIGN_IN_COMPLETE', identity: names });
  expect((await confirm('2025550177')).identity).toMatchObject(names);

  const terms = await confirm('202 555 0102');
  expect(terms.available_actions).toEqual(['ACCEPT_TERM_AND_CONDITIONS']);
  const answer = { sign_in_session: terms.sign_in_session, acceptance_outcome: 'ACCEPTED' };
  expect((await take('accept-terms', answer)).status).toBe('SIGN_IN_COMPLETE');
  expect((await confirm('202 555 0102')).status).toBe('SIGN_IN_COMPLETE');
});

test.each([
  ['202 555 01', 'MOBILE_NUMBER_TOO_SHORT'],
  ['202 555 0101 1', 'MOBILE_NUMBER_TOO_LONG'],
  ['202 555 O1O1', 'INVALID_MOBILE_NUMBER'],
])('%s is refused as %s', async (number, reason) => {
  const answer = await post('challenge/signin', { user_context, ...asNumber(number) });
  expect([answer.status, (await answer.json()).reasons]).toEqual([400, [reason]]);
  expect(await recorded('texts')).toEqual([]);
});

test('a refresh token works once, also when the access token has expired', async () => {
  const first = await take('anonymous-signin', {});
  later(11);
  const checkIn = ({ tokens }: ChallengeReply) =>
    post('check-in', { application: 'meadow' }, tokens?.access_token);
  expect((await checkIn(first)).status).toBe(401);

  const withoutBearer = await post('challenge/refresh-token', { refresh_token: first.tokens?.refresh_token });
  expect(withoutBearer.status).toBe(401);

  const second = await refresh(first);
  expect(second.status).toBe('TOKEN_REFRESHED');
  expect((await checkIn(second)).status).toBe(200);
  expect(await recorded('identities')).toMatchObject([{ name: null, church: 'meadow', refreshes: 1 }]);
  expect(await refresh(first)).toMatchObject({
    status: 'ERROR',
    challenge_errors: [{ error: 'INVALID_REFRESH_TOKEN' }],
  });
});

test('whoever signs out or closes his profile goes on without a name', async () => {
  const leave = async (step: string, { tokens }: ChallengeReply) =>
    take(step, { refresh_token: tokens?.refresh_token }, tokens?.access_token);
  const signedOut = await leave('signout', await confirm('202 555 0101'));
  expect(signedOut).toMatchObject({ status: 'SIGN_IN_COMPLETE', identity: { is_anonymous: true } });
  await leave('close-profile', await confirm('202 555 0101'));
  expect((await confirm('202 555 0101')).available_actions).toEqual(['COMPLETE_PROFILE']);
});

test('an attempt to sign in is forgotten after ten minutes, and by the switch', async () => {
  const begin = async () => (await take('signin', asNumber('202 555 0101'))).sign_in_session;
  const confirm_code = '123456';
  const sign_in_session = await begin();
  later(11);
  expect((await take('confirm-code', { sign_in_session, confirm_code })).status).toBe('UNKNOWN_SESSION');

  const next = await begin();
  await fetch(`${server.url}/demo/switches`, {
    method: 'PUT',
    body: JSON.stringify({ identity: 'forgetSessions' }),
  });
  expect((await take('confirm-code', { sign_in_session: next, confirm_code })).status).toBe(
    'UNKNOWN_SESSION',
  );
});

test('what no service knows is answered by 400, and told', async () => {
  expect((await post('challenge/signin', { user_context, number: '1' })).status).toBe(400);
  expect((await post('challenge/constructor', {})).status).toBe(400);
  expect(await recorded('wrongCalls')).toEqual([
    { call: 'POST /identity/auth/challenge/constructor', message: 'There is no step "constructor"' },
    {
      call: 'POST /identity/auth/challenge/signin',
      message: 'Wrong in the body: mobile_number, number',
    },
  ]);
});
