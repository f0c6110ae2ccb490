// End-to-end test of sign-in, token refresh and sign-out. Each step fails once, and neither crash reports nor
// browser storage may leak a token or a security code.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Request } from 'playwright-core';
import { getIdentitiesInUse } from '@/server/identity/state';
import { allowNotifications } from './support/church';
import { expectText } from './support/expect';
import { openApp } from './support/open';
import { readStores } from './support/stores';

test('keyword, sign in, renewed token, sign out', async t => {
  const { app, page, phone, server } = await openApp(t);
  const { switches, recorder, identity } = server.world;
  const press = (name: string) => app.getByRole('button', { name, exact: true }).click();
  const identities = page.getByRole('list', { name: 'Identities' }).getByRole('listitem');
  const member = app.getByRole('heading', { name: 'Hannah Marsh' });
  const reports = (about: string, request: Request) =>
    request.url().endsWith('/recorder/crashes') && Boolean(request.postData()?.includes(about));
  const crashReport = (about: string) => page.waitForResponse(reply => reports(about, reply.request()));

  const secrets = new Set<string>();
  const logged: string[] = [];
  page.on('console', line => logged.push(line.text()));
  await page.route('**/identity/auth/challenge/*', async route => {
    // Without a network the call has to fail as it would unwatched.
    const response = await route.fetch().catch(() => route.abort());
    if (!response) return;
    for (const token of Object.values<string>((await response.json()).tokens ?? {})) secrets.add(token);
    await route.fulfill({ response });
  });

  async function assertNothingIsGivenAway() {
    const stores = await readStores(page);
    const told = JSON.stringify([recorder.events, recorder.crashes, logged]);
    const { key } = getIdentitiesInUse(identity)[0]!;
    assert.ok(stores.includes(key) && told.includes(key), 'the search sees what is no secret');
    for (const secret of secrets) {
      // The digits of a code may as well be part of an id or a time.
      const alone = new RegExp(`(?<![\\w-])${secret}(?![\\w-])`);
      assert.ok(!alone.test(told), `"${secret}" was reported or logged`);
      assert.ok(!alone.test(stores), `"${secret}" is stored in the clear`);
    }
  }

  await allowNotifications(phone);
  await app.getByRole('textbox', { name: 'Church keyword' }).fill('lighthouse');
  await press('Continue');
  await press('Select your campus');
  await app.getByText('Harbour', { exact: true }).click();
  await press('Connect');
  await press('NEXT');
  await app.getByText('Skip for now').click();
  await expectText(identities, /Anonymous\s*Lighthouse Church/);
  const [stranger] = getIdentitiesInUse(identity);

  await press('Profile');
  await press('Sign in');
  await app.getByRole('textbox', { name: 'Mobile number' }).fill('202 555 0101');
  await press('SEND CODE');
  const text = await page.getByRole('list', { name: 'Text messages' }).getByRole('listitem').innerText();
  const code = /\d{6}/.exec(text)![0];
  secrets.add(code);
  const enterCode = async (digits: string) => {
    await app.getByRole('textbox', { name: 'security code' }).fill(digits);
    await press('NEXT');
  };
  await enterCode(code === '000000' ? '111111' : '000000');
  await app.getByText("Sorry, that code doesn't match. Try again?").waitFor();

  switches.calls = [{ path: '/identity/auth/challenge/confirm-code', status: 500, times: 1 }];
  await Promise.all([crashReport('CONFIRM_CODE'), enterCode(code)]);
  await press('OK');

  // The service's clock is behind, so that the life of the first token is half over from the start.
  const now = Date.now;
  const clock = t.mock.method(Date, 'now', () => now() - 6 * 60_000);
  await enterCode(code);
  await member.waitFor();
  clock.mock.restore();

  const refresh = '/identity/auth/challenge/refresh-token';
  switches.calls = [{ path: refresh, status: 500, times: 1 }];
  await Promise.all([crashReport('CHECK_IN'), press('Check in')]);

  // Slowly, so that all three presses find the old token.
  switches.calls = [{ path: refresh, delay: 500 }];
  await Promise.all([
    page.waitForResponse(`**${refresh}`),
    app.getByRole('button', { name: 'Check in' }).click({ clickCount: 3 }),
  ]);
  await expectText(identities, /Hannah Marsh\s*Lighthouse Church, 1 refresh$/);

  // The new pair outlives a restart: it is good for the check-in, and needs no refresh.
  await phone('restart');
  await press('Profile');
  await member.waitFor();
  const [checkIn] = await Promise.all([page.waitForResponse('**/check-in'), press('Check in')]);
  assert.equal(checkIn.status(), 200);
  assert.equal(getIdentitiesInUse(identity)[0]?.refreshes, 1);
  await assertNothingIsGivenAway();

  await phone('network', false);
  await Promise.all([page.waitForEvent('requestfailed', it => reports('SIGN_OUT', it)), press('Sign out')]);
  await app.getByText('You are not signed in').waitFor();
  await phone('network', true);
  await expectText(identities, 'Anonymous');
  assert.notEqual(getIdentitiesInUse(identity)[0]?.key, stranger?.key);

  // The report of the sign-out has waited for a start with a network.
  await Promise.all([crashReport('SIGN_OUT'), phone('restart')]);
  await press('Profile');
  await app.getByText('You are not signed in').waitFor();
  assert.equal(secrets.size, 9, 'a code and four pairs of tokens');
  await assertNothingIsGivenAway();
  assert.doesNotMatch(await readStores(page), /hannah@example\.org/);
  assert.deepEqual(recorder.wrongCalls, []);
});
