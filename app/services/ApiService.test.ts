import { fakeCrash } from '@/platform/crash/index.fake';
import { deviceFacts } from '@/platform/device';
import { fakeDevice } from '@/platform/device/index.fake';
import { fakeHttp } from '@/platform/http/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { Shell } from '@/platform/shell';
import { fakeShell } from '@/platform/shell/index.fake';
import { ApiService } from './ApiService';

const service = new ApiService();
const address = 'http://localhost/mobile';

beforeEach(() => {
  fakeHttp.reset();
  fakeKeyValue.reset();
  fakeDevice.reset();
  fakeShell.reset();
  fakeCrash.reset();
});

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('a request tells what runs on the phone, also before there is any content', async () => {
  fakeKeyValue.entries.set('DEVICE_UUID', 'd1').set('APP_VERSION', '3.2');
  await service.get(address);
  expect(fakeHttp.asked[0]?.headers).toEqual({
    'user-agent':
      'Harbour browser device-id/d1 app-version/3.2 db-version/null shell-version/1.0.0 bundle-version/1.0.0 is-multi-tenant/true',
  });
});

test('a phone that keeps its own user agent to itself still reaches the server', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  fakeDevice.failure = new Error('no browser');
  Shell.isMultiTenant = false;
  await service.get(address);
  expect(fakeHttp.asked[0]?.headers['user-agent']).toMatch(/^device-id\/null .* is-multi-tenant\/false$/);
});

const json = { 'Content-Type': 'application/json' };
const known = { authorization: 'Bearer open' };
const body = { code: '123456' };

test.each([
  ['get', () => service.get(address, { version: 2, bearer: '' }), { 'accept-version': '2' }, undefined],
  ['get', () => service.get(address, { bearer: 'open' }), known, undefined],
  ['post', () => service.post(address, body, { bearer: 'open' }), { ...json, ...known }, '{"code":"123456"}'],
  ['put', () => service.put(address, body), json, '{"code":"123456"}'],
  ['delete', () => service.del(address, { bearer: 'open' }), known, undefined],
])('%s is dressed as it should be', async (method, send, headers, sent) => {
  fakeHttp.answer = () => ({ status: 503, body: 'closed' });
  const reply = await send();
  expect([reply.status, await reply.text()]).toEqual([503, 'closed']);
  const [
    {
      headers: { 'user-agent': _, ...others },
      ...request
    },
  ] = fakeHttp.asked as [(typeof fakeHttp.asked)[0]];
  expect(others).toEqual(headers);
  expect(request).toEqual({ url: address, method: method.toUpperCase(), ...(sent && { body: sent }) });
});

test.each([
  [undefined, 60],
  [15, 15],
])('with the time-out %s a request is given up after %i s', async (timeout, seconds) => {
  jest.useFakeTimers();
  fakeHttp.answer = () => new Promise(() => {});
  const settled = jest.fn();
  service.get(address, { timeout }).catch(settled);
  await jest.advanceTimersByTimeAsync(seconds * 1000 - 1);
  expect(settled).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(settled).toHaveBeenCalledWith(new Error(`Request timed out after ${seconds} s`));
  expect(fakeHttp.aborted).toBe(1);
});

test('what can’t be read of the phone’s store fails the request, as does a missing connection', async () => {
  fakeHttp.answer = () => Promise.reject(new TypeError('offline'));
  await expect(service.get(address)).rejects.toThrow('offline');
  fakeKeyValue.failing.getItem = new Error('disk error');
  await expect(service.get(address)).rejects.toThrow('disk error');
  expect(fakeHttp.asked).toHaveLength(1);
});

test('requests of one moment ask the phone for its user agent one after the other', async () => {
  let asking = 0;
  const atOnce: number[] = [];
  jest.spyOn(deviceFacts, 'userAgent').mockImplementation(async () => {
    atOnce.push(++asking);
    await new Promise(resolve => setTimeout(resolve));
    asking -= 1;
    return '';
  });
  await Promise.all([service.get(address), service.get(address), service.get(address)]);
  expect(atOnce).toEqual([1, 1, 1]);
});

test('addresses', async () => {
  fakeKeyValue.entries.set('ACTIVE_TENANT', '{"tenantId":"meadow"}').set('DEVICE_UUID', 'd1');
  expect(
    await Promise.all([
      service.getApplicationEndpoint(),
      service.getDeviceEndpoint(),
      service.createUrl(service.getTenantEndpointV2, '/message/', 20, [
        '/limit/',
        ['5', Promise.resolve('0')],
      ]),
      service.createUrl(service.getLegacyApplicationEndpoint, '/a b'),
    ]),
  ).toEqual([
    'http://localhost/mobile/v2/application/org.example.app',
    'http://localhost/mobile/application/meadow/device/d1',
    'http://localhost/mobile/v2/tenant/message/20/limit/50',
    'http://localhost/mobile/application/meadow/a b',
  ]);
});

test('a part without a value is left out of an address with a warning', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  expect(await service.createUrl('/message/', null, Number.NaN, '!')).toBe('/message/!');
  expect(warn.mock.calls).toEqual([
    ['unexpected url part: ', null],
    ['unexpected url part: ', Number.NaN],
  ]);
});

test.each([
  ['null', 0],
  ['{"name":"Meadow"}', 0],
  ['{"tenantId', 1],
])('a stored church %s has no id, and one that can’t be read is reported', async (stored, reports) => {
  fakeKeyValue.entries.set('ACTIVE_TENANT', stored);
  expect(await service.getTenantId()).toBeNull();
  expect(fakeCrash.reports).toHaveLength(reports);
});
