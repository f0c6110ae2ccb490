/*
 * Runs the mobile API clients against a demo server behind the fake HTTP layer. The tests look at
 * three things: the addresses asked for, the devices that the server then knows, and the keys left
 * in the store. Each test starts with a church, a device id and an app version in the store. One
 * that needs a particular reply replaces `fakeHttp.answer`, after which its requests no longer
 * reach the demo server; connecting the demo services before the next test puts the server back.
 */
import { featureFlags } from '@/app/core/config/flags';
import { connectDemoServices } from '@/app/services/demoServices.fake';
import { getErrorInfo } from '@/lib/errors/chainedError';
import { fakeCrash } from '@/platform/crash/index.fake';
import { fakeHttp } from '@/platform/http/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { versionOf } from '@/server/content/demoChurches';
import type { World } from '@/server/world';
import { CampusService } from './campuses';
import { type ChurchInContent, mapToTenant } from './churchRecord';
import { DeviceService } from './devices';
import { TenantService } from './tenants';
import { VersionService } from './versions';

const tenants = new TenantService();
const devices = new DeviceService();
const campuses = new CampusService();
/**
 * Taken once for the whole file, so the tests depend on `reset` emptying this same map, not
 * putting a new one in its place.
 */
const { entries } = fakeKeyValue;

let world: World;
let warn: jest.SpyInstance;

beforeEach(async () => {
  fakeKeyValue.reset();
  fakeCrash.reset();
  world = connectDemoServices();
  warn = jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'log').mockImplementation();
  // Fetched through the client, so that the stored church has the shape that `mapToTenant` gives.
  // This needs the demo services, which is why they are connected first.
  const church = await tenants.validateKeyword('lighthouse');
  entries
    .set('ACTIVE_TENANT', JSON.stringify(church))
    .set('DEVICE_UUID', 'phone-1')
    .set('APP_VERSION', '1.0.0');
  // Drops the keyword request made just above, so that each test counts from its own first
  // request.
  fakeHttp.asked = [];
});
afterEach(() => jest.restoreAllMocks());

const addresses = () =>
  fakeHttp.asked.map(({ method, url }) => `${method} ${url.replace('http://localhost/mobile', '')}`);
const known = () => [...world.mobile.devices.values()];
/**
 * Holds for every later request of the test, until another answer replaces it.
 */
const answerWith = (status: number, body: unknown) => {
  fakeHttp.answer = () => ({ status, body });
};

test('a church is found by keyword, name and id', async () => {
  // The leading space is not trimmed by the client: it travels as "%20", as the first address
  // below shows.
  const meadow = await tenants.validateKeyword(' meadow');
  expect(meadow).toMatchObject({
    name: 'Meadow Church',
    keyword: 'meadow',
    currentDbInfo: { dbVersion: versionOf('1', world.now) },
  });
  expect(await tenants.getTenant(meadow.tenantId)).toEqual(meadow);
  // Half a position is none: with a null longitude, the latitude of 44.1 is not sent either.
  expect(await tenants.searchTenant('mead', { latitude: 44.1, longitude: null })).toEqual([meadow]);
  // With two finite numbers both coordinates are sent. The slash and the space have to be encoded,
  // or "of/a b" would not arrive as one value.
  await tenants.searchTenant('of/a b', { latitude: 44.1, longitude: -64 });
  const app = 'multiTenantAppId=org.example.app';
  expect(addresses()).toEqual([
    `GET /v2/tenant/keyword/%20meadow/shell/1.0.0?${app}`,
    `GET /tenant/${meadow.tenantId}/shell/1.0.0`,
    `GET /v2/tenant/search/shell/1.0.0?query=mead&${app}`,
    `GET /v2/tenant/search/shell/1.0.0?query=of%2Fa%20b&latitude=44.1&longitude=-64&${app}`,
  ]);
});

test('an app that takes churches of all makers asks for the keyword alone', async () => {
  // With the flag off, the client takes the older endpoint and leaves out `multiTenantAppId`.
  jest.spyOn(featureFlags, 'SEARCH_TENANT_BY_KEYWORD_AND_PARENT_ORG').mockReturnValue(false);
  await tenants.validateKeyword('meadow');
  expect(addresses()).toEqual(['GET /tenant/keyword/meadow/shell/1.0.0']);
});

/**
 * Holds the id, name and `db_url` that a search requires, so that a case below can spoil a single
 * field.
 */
const church = { id: 'c1', name: 'Chapel', keyword: 'chapel', db_url: 'http://localhost/db' };

test('what a church has left out is empty', () => {
  expect(mapToTenant({ ...church, description: null })).toMatchObject({
    description: '',
    placeholderImageUrl: '',
    pushCategories: [],
    organization: {},
    currentDbInfo: { dbVersion: '', dbUrl: church.db_url, dbSize: 0, dbSizeCompressed: 0 },
  });
  // The same kind of church as its own content describes it, under dotted keys. It has no address
  // for the database, hence the empty `dbUrl` below.
  const content: ChurchInContent = {
    'app.application.uuid': 'c1',
    'app.name.display': 'Chapel',
    'aws.app.id': 'a1',
    'app.db_version.packaged': '7',
    campuses: [],
  };
  expect(mapToTenant(content, true)).toMatchObject({
    tenantId: 'c1',
    name: 'Chapel',
    awsMaAppId: 'a1',
    currentDbInfo: { dbVersion: '7', dbUrl: '' },
  });
});

// The message depends on where the reply fails. A 404 gives the server's code; a 200 with a
// missing, empty or null field gives "Unexpected error", and a null body is read as an object that
// lacks them all. The web page fails earlier, while it is parsed as JSON, so its status is never
// looked at.
test.each([
  ['a refused keyword', 404, { code: 'KeywordNotFound', message: 'Nothing there' }, 'KeywordNotFound'],
  ['a reply without an id', 200, { ...church, id: '' }, 'Unexpected error'],
  ['a church without content', 200, { ...church, db_url: null }, 'Unexpected error'],
  ['nothing at all', 200, null, 'Unexpected error'],
  ['a page of a hotel', 200, '<!doctype html>', expect.stringContaining('JSON')],
])('%s fails the search by keyword', async (_, status, body, message) => {
  answerWith(status, body);
  await expect(tenants.validateKeyword('chapel')).rejects.toMatchObject({ message });
});

test('a church that has published nothing yet can be shown, one without a name can’t', async () => {
  // `getTenant` requires just the id and the name, so the null `db_url` that fails a keyword
  // search passes here.
  answerWith(200, { ...church, db_url: null });
  expect(await tenants.getTenant('c1')).toMatchObject({ tenantId: 'c1' });
  answerWith(200, { ...church, name: undefined });
  // Turns the rejection into a value, because the names of the missing fields are in the error's
  // info and not in its message.
  const failure = await tenants.getTenant('c1').catch(error => error);
  expect(getErrorInfo(failure)).toEqual({ missing: ['name'] });
  answerWith(503, { message: 'Back at noon' });
  await expect(tenants.getTenant('c1')).rejects.toThrow('Back at noon');
});

test('one church that can’t be read doesn’t hide the others', async () => {
  // The first entry has neither id nor `db_url`: it is reported and dropped, and the list shrinks
  // from two to one.
  answerWith(200, [{ name: 'Nobody' }, church]);
  expect(await tenants.searchTenant('chapel')).toMatchObject([{ tenantId: 'c1' }]);
  expect(fakeCrash.reports).toHaveLength(1);
  // A body that isn't a list fails the whole search, as there are no single churches to skip.
  answerWith(200, { churches: [] });
  await expect(tenants.searchTenant('chapel')).rejects.toThrow('Unexpected error');
});

test('an attribution is confirmed by the way, whether it works or not', async () => {
  await tenants.completeFingerprint('a/b', 'two words');
  expect(addresses()).toEqual(['GET /fingerprint/a%2Fb/complete?reason=two%20words']);
  fakeHttp.answer = () => Promise.reject(new Error('No connection'));
  await expect(tenants.completeFingerprint('a', 'b')).resolves.toBeUndefined();
});

test('a refusal comes in place of the versions', async () => {
  expect(await new VersionService().getVersionInfo()).toMatchObject({ app_version: '1.0.0' });
  expect(addresses()).toEqual(['GET /v2/application/org.example.app/version/1.0.0/shell/1.0.0/build/1']);
  // The status is not checked by `getVersionInfo`, so the body of a 500 comes back like any other.
  answerWith(500, { message: 'Closed' });
  expect(await new VersionService().getVersionInfo()).toEqual({ message: 'Closed' });
});

test('a phone registers for pushes, says which it doesn’t want, and leaves', async () => {
  // `as const` keeps "android" a literal type; as a plain string it would not fit
  // `PushRegistration`.
  const wanted = { push_token: 't1', device_type: 'android' } as const;
  await devices.register(wanted);
  expect(entries.get('PUSH_TOKEN')).toBe('t1');
  await devices.savePushCategories({ push_categories: ['c1'] });
  expect(known()).toEqual([{ ...wanted, push_categories: ['c1'] }]);
  await devices.deregister();
  expect([known(), entries.has('PUSH_TOKEN')]).toEqual([[], false]);
});

test('a registration for pushes that fails is tried again with the next start', async () => {
  // The same refusal is handled in two ways: `register` resolves with a warning and stores no
  // token, while `savePushCategories` rejects with the text of the reply.
  answerWith(500, 'Closed');
  await devices.register({ push_token: 't1', device_type: 'ios' });
  expect(entries.has('PUSH_TOKEN')).toBe(false);
  expect(warn).toHaveBeenCalled();
  await expect(devices.savePushCategories({ push_categories: [] })).rejects.toThrow('Closed');

  // The token is removed after the request has been answered, so a lost connection has to leave
  // "t0" in place.
  entries.set('PUSH_TOKEN', 't0');
  fakeHttp.answer = () => Promise.reject(new Error('No connection'));
  await expect(devices.deregister()).rejects.toThrow('No connection');
  expect(entries.get('PUSH_TOKEN')).toBe('t0');
});

/**
 * Reads the campuses of the stored church, so it fails once a test has deleted "ACTIVE_TENANT".
 */
const campusOf = (index: number) => JSON.parse(entries.get('ACTIVE_TENANT')!).campuses[index].uuid;
const isRegistered = () => entries.has('HAS_REGISTERED_CAMPUS');

test('a campus is registered once, and a new one again until it succeeds', async () => {
  // Three calls make one request: null asks for nothing, and the repeated campus is already
  // registered.
  await campuses.attemptCampusRegistration(null);
  await campuses.attemptCampusRegistration(campusOf(0));
  await campuses.attemptCampusRegistration(campusOf(0));
  expect([addresses().length, isRegistered(), known()]).toEqual([1, true, [{ campus: campusOf(0) }]]);

  // This registration doesn't go through, and the mark of the first campus must not outlive it.
  // Otherwise the attempt with campus 1 would be skipped.
  await campuses.setDeviceCampus('closed');
  expect(isRegistered()).toBe(false);
  await campuses.attemptCampusRegistration(campusOf(1));
  expect([isRegistered(), known()]).toEqual([true, [{ campus: campusOf(1) }]]);
});

test('the late success of an earlier campus doesn’t count for the newer one', async () => {
  // Does nothing until the request is made; then it becomes the `resolve` of the pending reply, so
  // that the test decides when the answer arrives.
  let succeed = (_: { status: number }) => {};
  fakeHttp.answer = () =>
    new Promise(resolve => {
      succeed = resolve;
    });
  const earlier = campuses.setDeviceCampus(campusOf(0));
  // The client awaits other things before it sends. Without this wait, the answer set next would
  // also serve the earlier request, and nothing would be left pending.
  while (!fakeHttp.asked.length) await Promise.resolve();
  fakeHttp.answer = () => ({ status: 500 });
  await campuses.setDeviceCampus(campusOf(1));
  // The order is now: campus 0 asked, campus 1 refused, campus 0 confirmed. Setting the mark at
  // this point would pass campus 1 off as registered.
  succeed({ status: 200 });
  await earlier;
  expect(isRegistered()).toBe(false);
});

test('without a church there is nowhere to register a campus', async () => {
  // Without the stored church the call still resolves: it sends no request and warns once.
  entries.delete('ACTIVE_TENANT');
  await campuses.setDeviceCampus('harbour');
  expect([addresses(), warn.mock.calls.length]).toEqual([[], 1]);
});
