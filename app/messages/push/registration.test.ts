// Tests device registration against the demo server, with and without a push service, including opt-outs.

import { thunkServices } from '@/app/core/store/services';
import {
  finalizePushCategoryOnboarding,
  getPushCategoriesExcluded,
  getPushNotificationStatus,
  initPushCategoriesFromActiveTenant,
  save,
  setPushCategories,
  togglePushCategory,
} from '@/app/messages/categories/pushCategories';
import { connectDemoServices } from '@/app/services/demoServices.fake';
import { TenantService } from '@/app/services/mobile/tenants';
import { features } from '@/app/shell/start/features';
import { createAppStore } from '@/app/shell/start/store';
import type { Tenant } from '@/app/tenant/record';
import { setActiveTenant } from '@/app/tenant/tenant';
import { fakeCrash } from '@/platform/crash/index.fake';
import { fakeHttp } from '@/platform/http/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { fakePermissions } from '@/platform/permissions/index.fake';
import { fakePush } from '@/platform/push/index.fake';
import type { World } from '@/server/world';
import { deregisterDevice, initPushRegistration, rereadPermission } from './registration';

const { entries } = fakeKeyValue;

let world: World;
let lighthouse: Tenant;

beforeEach(async () => {
  fakeKeyValue.reset();
  fakePermissions.reset();
  fakePush.reset();
  fakeCrash.reset();
  world = connectDemoServices();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'log').mockImplementation();
  entries.set('DEVICE_UUID', 'phone-1');
  lighthouse = await new TenantService().validateKeyword('lighthouse');
});
afterEach(() => jest.restoreAllMocks());

function startPhone(platform = thunkServices.platform) {
  const store = createAppStore(features, { ...thunkServices, platform });
  const enter = (church: Tenant) => {
    entries.set('ACTIVE_TENANT', JSON.stringify(church));
    store.dispatch(setActiveTenant(church));
  };
  enter(lighthouse);
  return { ...store, enter, status: () => getPushNotificationStatus(store.getState()) };
}

const iPhone = { os: 'ios', osVersion: 17 } as const;
const settled = () => new Promise(resolve => setTimeout(resolve, 20));
const known = ({ tenantId } = lighthouse) => world.mobile.devices.get(`${tenantId}/phone-1`);

test.each([
  ['Android', thunkServices.platform, 'android'],
  ['an iPhone', iPhone, 'ios'],
])('%s registers with its token, in each church anew', async (_, platform, device_type) => {
  const phone = startPhone(platform);
  await phone.dispatch(initPushRegistration());
  await settled();
  expect([known(), phone.status()]).toEqual([{ push_token: 'token-1', device_type }, 'ON']);

  await deregisterDevice();
  fakePush.changeToken('token-2');
  await settled();
  expect(known()).toBeUndefined();

  const meadow = await new TenantService().validateKeyword('meadow');
  phone.enter(meadow);
  await phone.dispatch(initPushRegistration());
  await settled();
  expect([known(), known(meadow)]).toEqual([undefined, { push_token: 'token-2', device_type }]);
});

test.each<[string, () => unknown, string]>([
  ['refuses notifications', () => Object.assign(fakePermissions, { answer: false }), 'OFF'],
  ['has no push service', () => Object.assign(fakePush, { hasService: false }), 'OFF'],
  ['has no token yet', () => Object.assign(fakePush, { token: undefined }), 'ON'],
])('a phone that %s is asked all the same', async (_, change, status) => {
  change();
  const phone = startPhone();
  expect(phone.status()).toBe('INIT');
  await phone.dispatch(initPushRegistration());
  await settled();
  expect(phone.status()).toBe(status);
});

test.each<[string, typeof fakePush.granted, string, number]>([
  ['all of it', { alert: true, sound: true, badge: true }, 'ON', 0],
  ['no sound', { alert: true, sound: false, badge: true }, 'OFF', 0],
  ['no answer', new Error('Busy'), 'INIT', 1],
])('an iPhone that grants %s', async (_, granted, status, reports) => {
  fakePush.granted = granted;
  const phone = startPhone(iPhone);
  await phone.dispatch(initPushRegistration());
  await settled();
  expect([phone.status(), fakeCrash.reports.length]).toEqual([status, reports]);
});

const notifications = 'android.permission.POST_NOTIFICATIONS';

function allowOnAndroid(answer: boolean) {
  fakePermissions.answer = answer;
  fakePermissions.granted = new Set(answer ? [notifications] : []);
}

function allowOnIos(isAllowed: boolean) {
  fakePush.granted = { alert: isAllowed, sound: isAllowed, badge: isAllowed };
}

test.each([
  ['Android', thunkServices.platform, allowOnAndroid],
  ['an iPhone', iPhone, allowOnIos],
])('%s follows its settings once the owner has answered, without asking', async (_, platform, set) => {
  set(false);
  const phone = startPhone(platform);
  const reread = async () => {
    await phone.dispatch(rereadPermission());
    return phone.status();
  };
  expect(await reread()).toBe('INIT');
  await phone.dispatch(initPushRegistration());
  await settled();
  fakePush.asked = [];
  expect(await reread()).toBe('OFF');
  set(true);
  expect(await reread()).toBe('ON');
  set(false);
  expect(await reread()).toBe('OFF');
  expect(fakePush.asked).not.toContain('requestPermissions');
});

test('of a new church only the default categories are wanted, and the server hears of the others', async () => {
  const { dispatch, getState } = startPhone();
  const optional = lighthouse.pushCategories.filter(category => !category.default_subscription);
  dispatch(initPushCategoriesFromActiveTenant(true));
  dispatch(initPushCategoriesFromActiveTenant(true));
  const excluded = getPushCategoriesExcluded(getState());
  expect(excluded).toEqual(optional.map(({ uuid }) => uuid));

  dispatch(togglePushCategory(excluded[0]!));
  dispatch(setPushCategories(optional.slice(1)));
  await settled();
  expect(known()?.push_categories).toEqual(excluded.slice(1));
  expect(entries.get('PUSH_CATEGORIES_EXCLUDED')).toBe(excluded.slice(1).join(','));
});

test('what could not be saved, or was forgotten with the church, is saved by the next registration', async () => {
  const { dispatch } = startPhone();
  const [unwanted] = lighthouse.pushCategories;
  const { answer } = fakeHttp;
  fakeHttp.answer = () => ({ status: 500, body: 'Busy' });
  dispatch(togglePushCategory(unwanted!.uuid));
  await dispatch(save());
  fakeHttp.answer = answer;

  await dispatch(initPushRegistration());
  await settled();
  expect(known()?.push_categories).toBeUndefined();
  dispatch(finalizePushCategoryOnboarding());
  for (const leave of [async () => {}, deregisterDevice]) {
    await leave();
    await dispatch(initPushRegistration());
    await settled();
    expect(known()?.push_categories).toEqual([unwanted!.uuid]);
  }

  fakeHttp.asked = [];
  await dispatch(initPushRegistration());
  await settled();
  expect(fakeHttp.asked.filter(({ url }) => url.endsWith('push_category'))).toEqual([]);
});
