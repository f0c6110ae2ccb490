/*
 * Runs `initRaygun` against in-memory fakes of the platform and checks what the crash reporter was
 * configured with. The fakes are shared between tests, so each test starts from a reset and two
 * stored values.
 */
import { fakeCrash } from '@/platform/crash/index.fake';
import { fakeDevice } from '@/platform/device/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { cleanReport } from './cleanReport';
import { initRaygun } from './initRaygun';

beforeEach(() => {
  for (const fake of [fakeCrash, fakeDevice, fakeKeyValue]) fake.reset();
  // `DB_VERSION` is left out of storage, and the first test therefore expects `db_version` to be
  // null rather than missing.
  fakeKeyValue.entries.set('DEVICE_UUID', 'phone-1').set('APP_VERSION', '1.0.0');
});

afterEach(() => jest.restoreAllMocks());

test('reports know their phone and what runs on it', async () => {
  await initRaygun();
  expect(fakeCrash.configured).toEqual({
    apiKey: 'key-of-the-tests',
    user: 'phone-1',
    version: '1.0.0',
    beforeSend: cleanReport,
    customData: {
      device_id: 'phone-1',
      app_version: '1.0.0',
      db_version: null,
      shell_version: '1.0.0',
      bundle_version: '1.0.0',
      capability_version: '21',
      device_manufacturer: 'Harbour',
      device_model_id: 'harbour5',
      device_model_name: 'Harbour 5',
      device_brand: 'harbour',
      device_os: 'android',
      device_os_version: '13',
      bundle_id: 'org.example.app',
    },
  });
});

test('a phone that tells nothing about itself still sends reports', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  fakeDevice.failure = new Error('no answer');
  await initRaygun();
  // The operating system survives because it is read as a plain property, not asked of the device.
  expect(fakeCrash.configured).toMatchObject({
    apiKey: 'key-of-the-tests',
    customData: { device_os: 'android' },
  });
  // However many facts are rejected, `gatherCustomData` logs just the first rejection it finds.
  expect(log).toHaveBeenCalledTimes(1);
});
