// Which identity a church gets to know when it has been loaded.

import {
  getAsked,
  hold,
  type IdentityPhone,
  pass,
  signInAs,
  startPhone,
} from '@/app/profile/identity/identityPhone';
import { getAccessToken } from '@/app/services/identity/auth';
import { signOut } from '@/app/services/identity/authActions';
import type { Tenant } from '@/app/tenant/record';
import { clearTenant, setActiveTenant } from '@/app/tenant/tenant';
import { fakeHttp } from '@/platform/http/index.fake';
import { initTenantAfterLoad } from './loadChurch';

const church = { tenantId: 'meadow' } as Tenant;
const identitySteps = ['anonymous-signin', 'refresh-token', 'signout', 'check-in'];
const steps = () => getAsked().filter(step => identitySteps.includes(step));

let phone: IdentityPhone;
beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  phone = startPhone();
  phone.store.dispatch(setActiveTenant(church));
});
afterEach(() => jest.useRealTimers());

async function load() {
  void phone.store.dispatch(initTenantAfterLoad(church));
  await pass();
}

test('a phone without an identity gets one, and one that has it checks in', async () => {
  await load();
  await load();
  expect(steps()).toEqual(['anonymous-signin', 'check-in']);
});

describe('while a sign-out waits for a token refresh', () => {
  let release: () => void;

  beforeEach(async () => {
    await signInAs(phone, '202 555 0101');
    await pass(400_000);
    release = hold('refresh-token');
    phone.store.dispatch(signOut({ showToast: false }));
    await load();
  });

  test("the check-in waits, and names the anonymous identity, not the member's", async () => {
    release();
    await pass();
    expect(steps()).toEqual(['refresh-token', 'signout', 'check-in']);
    expect(JSON.stringify(fakeHttp.asked.at(-1)?.headers)).toContain(getAccessToken(phone.store.getState()));
  });

  test('a church that is left meanwhile gets no check-in', async () => {
    phone.store.dispatch(clearTenant());
    release();
    await pass();
    expect(steps()).toEqual(['refresh-token', 'signout']);
  });
});
