// End-to-end tests of sign-in, registration, token refresh and sign-out.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator, Request } from 'playwright-core';
import { getIdentitiesInUse } from '@/server/identity/state';
import { allowNotifications, dismissDarkModeNews } from './support/church';
import { expectText } from './support/expect';
import { openApp } from './support/open';
import { openLighthouse } from './support/savedPhone';
import { closeWelcome, enterCode, sendCodeTo, signIn } from './support/signIn';
import { readStores } from './support/stores';

// Each step fails once, and neither crash reports nor browser storage may leak a token or a security code.
test('keyword, sign in, renewed token, sign out', async t => {
  const opened = await openApp(t);
  const { app, page, phone, server } = opened;
  const { switches, recorder, identity } = server.world;
  const press = (name: string) => app.getByRole('button', { name, exact: true }).click();
  // The panel's lists are fetched once they are on the screen.
  await page.getByRole('link', { name: 'Sign-in and services' }).click();
  const identities = page.getByRole('list', { name: 'Identities' }).getByRole('listitem');
  const member = app.getByRole('heading', { name: 'Hannah Marsh' });
  const signInLink = app.getByRole('button', { name: 'Sign in to edit your profile' });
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
  await dismissDarkModeNews(app);
  await expectText(identities, /Anonymous\s*Lighthouse Church/);
  const [stranger] = getIdentitiesInUse(identity);

  await press('Profile');
  await signInLink.click();
  const code = await sendCodeTo(opened, '202 555 0101');
  secrets.add(code);
  await enterCode(opened, code === '000000' ? '111111' : '000000');
  await app.getByText("Sorry, that code doesn't match. Try again?").waitFor();

  switches.calls = [{ path: '/identity/auth/challenge/confirm-code', status: 500, times: 1 }];
  await Promise.all([crashReport('CONFIRM_CODE'), enterCode(opened, code)]);
  await press('OK');

  // The first token has run out when it arrives. The profile load that follows the sign-in therefore asks for a refresh.
  const refresh = '/identity/auth/challenge/refresh-token';
  const { tokenLife } = switches;
  switches.tokenLife = 0;
  switches.calls = [{ path: refresh, status: 500 }];
  await Promise.all([crashReport('LOAD_PROFILE'), enterCode(opened, code)]);
  switches.tokenLife = tokenLife;
  await closeWelcome(opened);
  await member.waitFor();

  // Each return to the app loads the profile. The refresh is slow, so that all three loads find the old token.
  switches.calls = [{ path: refresh, delay: 500 }];
  const profileLoad = () => page.waitForResponse('**/identity/profile/details');
  await Promise.all([
    profileLoad(),
    page.evaluate(() => {
      for (let returns = 0; returns < 3; returns++) {
        window.phone.background();
        window.phone.foreground();
      }
    }),
  ]);
  await expectText(identities, /Hannah Marsh\s*Lighthouse Church, 1 refresh$/);

  // The new pair outlives a restart: it is good for the profile load, and needs no refresh.
  await phone('restart');
  const [loaded] = await Promise.all([profileLoad(), press('Profile')]);
  await member.waitFor();
  assert.equal(loaded.status(), 200);
  assert.equal(getIdentitiesInUse(identity)[0]?.refreshes, 1);
  await assertNothingIsGivenAway();

  await press('Settings icon');
  await app.getByRole('button', { name: 'Sign out' }).waitFor();
  await phone('network', false);
  await Promise.all([page.waitForEvent('requestfailed', it => reports('SIGN_OUT', it)), press('Sign out')]);
  await app.getByRole('button', { name: 'Sign out' }).waitFor({ state: 'detached' });
  await phone('network', true);
  await expectText(identities, 'Anonymous');
  assert.notEqual(getIdentitiesInUse(identity)[0]?.key, stranger?.key);

  // The report of the sign-out has waited for a start with a network.
  await Promise.all([crashReport('SIGN_OUT'), phone('restart')]);
  await press('Profile');
  await signInLink.waitFor();
  assert.equal(secrets.size, 9, 'a code and four pairs of tokens');
  await assertNothingIsGivenAway();
  assert.doesNotMatch(await readStores(page), /hannah@example\.org/);
  assert.deepEqual(recorder.wrongCalls, []);
});

test('prompt, help, refused number, second thoughts, registration', async t => {
  const opened = await openLighthouse(t);
  const { app, page, phone } = opened;
  const button = (name: string) => app.getByRole('button', { name, exact: true });
  const field = (name: string) => app.getByRole('textbox', { name });
  async function read(link: Locator, text: RegExp) {
    await link.click();
    await app.getByText(text).first().waitFor();
    await phone('back');
    await app.getByText(text).first().waitFor({ state: 'detached' });
  }

  await page.clock.setSystemTime(Date.now() + 31 * 24 * 60 * 60_000);
  await button('Profile').click();
  await button('Remind me later').waitFor();
  await page.clock.setSystemTime(Date.now());
  await button('CREATE PROFILE').click();

  await field('Mobile number').press('Tab');
  await app.getByText('Please fill in your mobile number.').waitFor();
  await field('Mobile number').fill('202 555');
  await read(button('Need help?'), /^My mobile number has changed/);
  await button('SEND CODE').click();
  await button('OK').click();
  await app.getByText('Number is too short').waitFor();
  await phone('back');
  await button('Continue creating my profile').click();
  assert.equal(await field('Mobile number').inputValue(), '202 555');

  await signIn(opened, '202 555 0150');
  await read(app.getByRole('link', { name: 'Terms' }), /^Sample text\. No lawyer has reviewed it/);
  await button('CREATE YOUR ACCOUNT').click();
  await app.getByText('Please fill in your email address.').waitFor();
  await field('FIRST NAME').focus();
  for (const text of [' Ines ', 'Roth', 'ines@example.org']) {
    await page.keyboard.type(text);
    await page.keyboard.press('Enter');
  }
  await app.getByRole('heading', { name: 'Welcome, Ines!' }).waitFor();
  await closeWelcome(opened);
  await app.getByRole('heading', { name: 'Ines Roth' }).waitFor();
  assert.match(JSON.stringify(opened.server.world.recorder.events), /LogInSuccessSource.*profile_prompt/);
});
