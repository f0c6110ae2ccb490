import { analytics } from '@/platform/analytics';
import { fakeAnalytics } from '@/platform/analytics/index.fake';
import { fakeCrash } from '@/platform/crash/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { fakeShell } from '@/platform/shell/index.fake';
import { Analytics } from './analytics';

const sent = async () => {
  await new Promise(resolve => setTimeout(resolve));
  return fakeAnalytics.events;
};

beforeEach(() => {
  for (const fake of [fakeAnalytics, fakeCrash, fakeKeyValue, fakeShell]) fake.reset();
  fakeKeyValue.entries.set('DEVICE_UUID', 'phone-1').set('DB_VERSION', '7');
});

afterEach(() => jest.restoreAllMocks());

const versions = { ShellVersion: '1.0.0', BundleVersion: '1.0.0', ShellCapabilityVersion: '21' };

test('an event tells of its phone, church and user as they were at its moment', async () => {
  Analytics.saveEvent({ event: 'Before' });
  Analytics.updateDefaultAttributes({ identity_key: 'anna', campus_uuid: null });
  Analytics.initAnalytics({ region: 'us-east-1', app_id: 'a1', application_uuid: 'lighthouse' });
  Analytics.saveEvent({
    event: 'After',
    attributes: { DBVersion: '8', Source: null, Name: '' },
    metrics: { Duration: 5 },
  });
  Analytics.updateDefaultAttributes({ identity_key: 'ruth' });

  expect(await sent()).toEqual([
    {
      event: 'Before',
      attributes: { DeviceUUID: 'phone-1', DBVersion: '7', ...versions },
      config: { region: 'us-east-1' },
    },
    {
      event: 'After',
      attributes: {
        DeviceUUID: 'phone-1',
        DBVersion: '8',
        Name: '',
        ApplicationUUID: 'lighthouse',
        IdentityKey: 'anna',
        ...versions,
      },
      metrics: { Duration: 5 },
      config: {
        region: 'us-east-1',
        app_id: 'a1',
        application_uuid: 'lighthouse',
        identity_key: 'anna',
        campus_uuid: null,
      },
    },
  ]);
});

test('a failure of the service reaches the crash reports and nobody else', async () => {
  jest.spyOn(analytics, 'init').mockImplementation(() => {
    throw new Error('refused');
  });
  jest.spyOn(analytics, 'saveEvent').mockImplementation(() => {
    throw new Error('gone');
  });
  Analytics.initAnalytics({ region: 'us-east-1', app_id: 'a2' });
  Analytics.saveEvent({ event: 'Lost' });
  await sent();
  expect(fakeCrash.reports.map(({ error }) => error)).toMatchObject([
    { message: 'Failed to initialize analytics module', cause: { message: 'refused' } },
    { message: 'Failed to send analytics event', cause: { message: 'gone' } },
  ]);
  expect(Analytics.getSavedConfig()?.app_id).toBe('a2');
});
