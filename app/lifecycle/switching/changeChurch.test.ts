/** @jest-environment node */

import { manageCampus } from '@/app/lifecycle/campus/campusActions';
import {
  bringBack,
  type Church,
  type ChurchPhone,
  erasePhone,
  fetchRecord,
  type Kept,
  keep,
  network,
  settled,
  startPhone,
  stopTheClock,
} from '@/app/lifecycle/churchPhone';
import { enterKeyword } from '@/app/lifecycle/finder/findChurch';
import { initApp, reloadApp } from '@/app/lifecycle/start/start';
import { defaultProfile, saveProfile } from '@/app/profile/profile';
import { getSignOutLoading } from '@/app/services/identity/auth';
import { getAllCampuses, getSelectedCampus } from '@/app/tenant/campus';
import type { Tenant } from '@/app/tenant/record';
import {
  fingerprintStarted,
  getActivatedTenants,
  getActiveTenant,
  getFingerprintStatus,
  getMatchedTenant,
  getTenantLoadStatus,
} from '@/app/tenant/tenant';
import { fakeAlert } from '@/platform/alert/index.fake';
import { fakeAnalytics } from '@/platform/analytics/index.fake';
import { fakeAppIcon } from '@/platform/appIcon/index.fake';
import { fakeCrash } from '@/platform/crash/index.fake';
import { fakeDevice } from '@/platform/device/index.fake';
import { fakeHttp } from '@/platform/http/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { type RunningServer, startServer } from '@/server/startServer';
import {
  activateTenant,
  attemptSwitchTenant,
  deactivateTenant,
  disconnectTenant,
  handleRevertIcon,
  removeTenantFromActivatedTenants,
  switchTenant,
} from './changeChurch';

let server: RunningServer;
let atLighthouse: Kept;
let phone: ChurchPhone;
const records = {} as Record<Church, Tenant>;

const shown = () => getActiveTenant(phone.getState())?.keyword ?? getTenantLoadStatus(phone.getState());
const matched = () => getMatchedTenant(phone.getState())?.keyword;
const campuses = () => Object.values(getAllCampuses(phone.getState())).map(({ name }) => name);
const question = () => {
  const { title, message, buttons } = fakeAlert.shown.at(-1) ?? {};
  return [title, message, ...(buttons ?? []).map(({ text }) => text)];
};
const stored = (key: string) => JSON.parse(fakeKeyValue.entries.get(key) ?? 'null');
const device = (church: Church) => server.world.mobile.devices.get(`${records[church].tenantId}/phone-1`);
const reported = () =>
  fakeAnalytics.events.map(({ event, attributes: { UUID, Source, State } = {} }) => [
    event,
    State ?? UUID,
    Source,
  ]);

async function answer(text: string) {
  fakeAlert.press(text);
  await settled();
}

beforeAll(async () => {
  stopTheClock();
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation();
  server = await startServer({ port: 0 });
  erasePhone(server);
  for (const church of ['lighthouse', 'meadow', 'grace'] as const)
    records[church] = await fetchRecord(church);
  phone = await startPhone();
  phone.dispatch(initApp(''));
  await settled();
  await phone.dispatch(enterKeyword('lighthouse'));
  await phone.dispatch(activateTenant());
  phone.dispatch(manageCampus(records.lighthouse.campuses[1]!.uuid));
  await settled();
  await phone.savedState.save();
  atLighthouse = keep();
});
afterAll(async () => {
  await settled();
  await server.stop();
});

beforeEach(async () => {
  bringBack(atLighthouse);
  fakeDevice.reset();
  phone = await startPhone();
  phone.dispatch(initApp(''));
  await settled();
  for (const fake of [fakeAlert, fakeAnalytics, fakeAppIcon, fakeCrash]) fake.reset();
  fakeHttp.asked = [];
});

test('a church that was found connects with its campus, and the server learns of both', async () => {
  await phone.dispatch(deactivateTenant());
  expect(device('lighthouse')).toBeUndefined();
  fakeAnalytics.reset();

  await phone.dispatch(enterKeyword('lighthouse'));
  const { uuid } = records.lighthouse.campuses[2]!;
  phone.dispatch(manageCampus(uuid));
  expect(await phone.dispatch(activateTenant())).toBe(true);
  await settled();
  expect(shown()).toBe('lighthouse');
  expect(device('lighthouse')).toEqual({ push_token: 'token-1', device_type: 'android', campus: uuid });
  expect(reported()).toContainEqual(['TenantActivated', records.lighthouse.tenantId, 'keyword']);
  expect(stored('ACTIVATED_TENANTS')).toHaveLength(1);
});

test('two churches that are pressed at once lead to one, and back again the campus is still chosen', async () => {
  const answers = await Promise.all([
    phone.dispatch(switchTenant(records.meadow)),
    phone.dispatch(switchTenant(records.grace)),
  ]);
  await settled();
  expect(answers).toEqual([true, false]);
  expect([shown(), matched(), campuses()]).toEqual(['meadow', 'meadow', []]);
  expect(reported()).toContainEqual([
    'TenantReactivated',
    records.meadow.tenantId,
    records.lighthouse.tenantId,
  ]);

  await phone.dispatch(switchTenant(getActivatedTenants(phone.getState())[0]!));
  expect(shown()).toBe('lighthouse');
  expect(getSelectedCampus(phone.getState())?.name).toBe(records.lighthouse.campuses[1]!.name);
});

test('a switch that fails signs nobody out and is not reported; one that succeeds does both', async () => {
  phone.dispatch(saveProfile({ ...defaultProfile, isAnonymous: false }));
  network.expect({ call: 1, what: 'fails' });
  expect(await phone.dispatch(switchTenant(records.meadow))).toBe(false);
  expect(question()).toEqual([
    'Unexpected error',
    'An unexpected error occurred when downloading content. Please check your network connection and try again.',
    'OK',
  ]);
  expect([shown(), getSignOutLoading(phone.getState())]).toEqual(['lighthouse', false]);
  expect(reported().map(([event]) => event)).not.toContain('TenantReactivated');

  await phone.dispatch(switchTenant(records.meadow));
  expect([shown(), getSignOutLoading(phone.getState())]).toEqual(['meadow', true]);
});

test('a late record of a church that connects anew is not kept before its content is there', async () => {
  network.expect({ call: 1, what: 'is held back' });
  const fetching = phone.dispatch(reloadApp());
  await settled();
  await phone.dispatch(deactivateTenant());
  await phone.dispatch(enterKeyword('lighthouse'));
  const connecting = phone.dispatch(activateTenant());
  network.release();
  await fetching;
  expect(stored('ACTIVE_TENANT')).toBeNull();
  await connecting;
  expect(stored('ACTIVE_TENANT').keyword).toBe('lighthouse');
});

describe('a link', () => {
  test("to another church changes nothing before the user's yes", async () => {
    const before = phone.getState();
    await phone.dispatch(attemptSwitchTenant('app://meadow?utm_source=mail'));
    expect(question()).toEqual([
      'Connect to Meadow Church?',
      'By doing this you will be disconnecting from Lighthouse Church.',
      'Yes, continue',
      'Cancel',
    ]);
    await answer('Cancel');
    expect([phone.getState().tenant, phone.getState().campus]).toEqual([before.tenant, before.campus]);

    await phone.dispatch(attemptSwitchTenant('app://meadow'));
    await answer('Yes, continue');
    expect([shown(), matched(), getFingerprintStatus(phone.getState())]).toEqual([
      'notLoaded',
      'meadow',
      'matched',
    ]);
    expect(reported()).toContainEqual(['OnboardDeeplinkProcessed', 'Match', undefined]);
  });

  test.each([
    ['to the same church', 'app://lighthouse/', 1, []],
    ['to content', 'app://content/container/1', 0, []],
    ['to nothing', 'app://', 0, ['NoMatch']],
    ['to an unknown church', 'app://nowhere', 1, ['NoMatch']],
  ])('%s leaves the church alone', async (_, link, calls, states) => {
    await phone.dispatch(attemptSwitchTenant(link));
    await settled();
    expect(fakeHttp.asked).toHaveLength(calls);
    expect(fakeAlert.shown).toEqual([]);
    expect([shown(), campuses()]).toEqual([
      'lighthouse',
      records.lighthouse.campuses.map(({ name }) => name),
    ]);
    expect(reported().map(([, state]) => state)).toEqual(states);
  });

  test('does nothing while a church connects, and leaves a running attribution alone', async () => {
    const connecting = phone.dispatch(switchTenant(records.meadow));
    await phone.dispatch(attemptSwitchTenant('app://grace'));
    await connecting;
    expect([shown(), fakeAlert.shown]).toEqual(['meadow', []]);

    await phone.dispatch(deactivateTenant());
    phone.dispatch(fingerprintStarted());
    await phone.dispatch(attemptSwitchTenant('app://nowhere'));
    expect(getFingerprintStatus(phone.getState())).toBe('inProgress');
  });
});

describe('disconnecting', () => {
  test('asks, and without a connection changes nothing', async () => {
    phone.dispatch(disconnectTenant());
    expect(question()).toEqual([
      'Disconnect',
      'Do you want to disconnect Lighthouse Church?',
      'Yes, disconnect',
      'Cancel',
    ]);
    network.expect({ call: 1, what: 'fails' });
    await answer('Yes, disconnect');
    expect(question()[0]).toBe('Network error');
    expect([shown(), stored('ACTIVE_TENANT').keyword]).toEqual(['lighthouse', 'lighthouse']);
    expect(getSelectedCampus(phone.getState())).toBeDefined();
  });

  test('goes on when an iPhone keeps the icon, and tells that', async () => {
    fakeDevice.set({ os: 'ios' });
    fakeAppIcon.failure = new Error('Not now');
    phone.dispatch(disconnectTenant());
    expect(question()).toEqual([
      'Do you want to disconnect Lighthouse Church?',
      undefined,
      'Yes, disconnect',
      'Cancel',
    ]);
    await answer('Yes, disconnect');
    expect([shown(), stored('ACTIVE_TENANT'), stored('HAS_DEACTIVATED_TENANT')]).toEqual([
      'notLoaded',
      null,
      true,
    ]);
    expect(fakeCrash.reports).toHaveLength(1);
    expect(reported()).toContainEqual(['TenantDeactivated', records.lighthouse.tenantId, undefined]);

    await phone.dispatch(handleRevertIcon());
    expect(question()).toEqual(['Oops!', 'something went wrong 😔', 'OK']);
  });

  test('from the list of churches asks for the one that is shown, and forgets another at once', async () => {
    await phone.dispatch(switchTenant(records.meadow));
    const names = () => stored('ACTIVATED_TENANTS').map(({ keyword }: Tenant) => keyword);
    await phone.dispatch(removeTenantFromActivatedTenants(records.lighthouse));
    expect([names(), fakeAlert.shown]).toEqual([['meadow'], []]);
    await phone.dispatch(removeTenantFromActivatedTenants(records.meadow));
    await answer('Yes, disconnect');
    expect([names(), shown()]).toEqual([['meadow'], 'notLoaded']);
  });
});
