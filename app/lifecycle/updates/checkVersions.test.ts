/** @jest-environment node */
// Tests how the app reacts to the versions that the server announces.

import { global } from '@/app/core/store/global';
import { thunkServices } from '@/app/core/store/services';
import type { VersionRecord } from '@/app/services/mobile/versions';
import { createAppStore } from '@/app/shell/start/store';
import { setIsPullingToRefresh } from '@/app/tenant/contentDb';
import { tenantFeature } from '@/app/tenant/feature';
import { setVersionInfo } from '@/app/tenant/versions';
import { fakeAlert } from '@/platform/alert/index.fake';
import { fakeAnalytics } from '@/platform/analytics/index.fake';
import { fakeDevice } from '@/platform/device/index.fake';
import { fakeHttp } from '@/platform/http/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { fakeLinks } from '@/platform/links/index.fake';
import { Shell } from '@/platform/shell';
import { fakeShell } from '@/platform/shell/index.fake';
import { checkBundleVersion } from './bundles';
import { checkVersions } from './checkVersions';

const current: VersionRecord = {
  app_version: '1.0.0',
  ios_store_url: 'https://ios.example',
  android_store_url: 'https://android.example',
  force_bundle_update: false,
  bundle_version: '1.0.0',
  bundle_url_ios: 'https://ios.example/bundle',
  bundle_url_android: 'https://android.example/bundle',
};

function start() {
  const features = [{ slices: { global } }, { ...tenantFeature, sagas: [] }];
  const store = createAppStore(features, thunkServices);
  store.dispatch(setIsPullingToRefresh(true));
  return store;
}

const settled = () => new Promise(resolve => setTimeout(resolve, 10));
const announce = (record: VersionRecord | null) => {
  fakeHttp.answer = () => ({ body: record });
};
const events = () => fakeAnalytics.events.map(({ event }) => event);

beforeEach(() => {
  for (const fake of [fakeAlert, fakeAnalytics, fakeDevice, fakeHttp, fakeKeyValue, fakeLinks, fakeShell])
    fake.reset();
  fakeKeyValue.entries.set('APP_VERSION', '1.0.0');
});
afterEach(() => jest.restoreAllMocks());

test.each([
  ['android', 'Google Play', 'https://android.example'],
  ['ios', 'the iTunes Store.', 'https://ios.example'],
] as const)(
  'an outdated app on %s is sent to its store, and nothing else is checked',
  async (os, store, url) => {
    fakeDevice.set({ os });
    announce({ ...current, app_version: '0.9', bundle_version: '2' });
    const { dispatch, getState } = start();
    await dispatch(checkVersions());
    expect(fakeAlert.shown).toMatchObject([
      { title: 'Update Available', message: `A new version of the app is available on ${store}` },
    ]);
    // The user returns to the app without having answered.
    await Promise.all([dispatch(checkVersions()), dispatch(checkVersions())]);
    expect(fakeAlert.shown).toHaveLength(1);
    fakeAlert.press('Update');
    await settled();
    expect(fakeLinks.opened).toEqual([url]);
    await dispatch(checkVersions());
    expect(fakeAlert.shown).toHaveLength(1);
    // Another alert takes its place.
    fakeAlert.dismiss();
    await dispatch(checkVersions());
    expect(fakeAlert.shown).toHaveLength(1);
    fakeAlert.press('Update');
    expect([fakeShell.asked, getState().contentDb.isPullingToRefresh]).toEqual([[], false]);
  },
);

test.each<[string, VersionRecord | null]>([
  ['what runs already', current],
  ['an app without a store', { ...current, app_version: '2', android_store_url: '' }],
  ['a bundle without an address', { ...current, bundle_version: '2', bundle_url_android: null }],
  ['nothing', null],
  ['a refusal', { message: 'No such church' } as VersionRecord],
])('%s changes nothing', async (_, record) => {
  announce(record);
  const { dispatch, getState } = start();
  await dispatch(checkVersions());
  expect([fakeAlert.shown, fakeShell.asked, events()]).toEqual([[], [], []]);
  expect(getState().contentDb.isPullingToRefresh).toBe(false);
});

test('without an answer the caller gets to know, and the pull ends', async () => {
  fakeHttp.answer = () => Promise.reject(new Error('No connection'));
  const { dispatch, getState } = start();
  await expect(dispatch(checkVersions())).rejects.toThrow('No connection');
  expect(getState().contentDb.isPullingToRefresh).toBe(false);
});

const url = 'https://android.example/bundle';

test.each([
  ['runs from the next start', false, '200', [['markBundleAsCurrent', '2']], 'BundleDownloadSucceeded'],
  [
    'starts at once when it is forced',
    true,
    '200',
    [
      ['markBundleAsCurrent', '2'],
      ['reloadBundle', '2'],
    ],
    'BundleDownloadSucceeded',
  ],
  ['that is refused never runs', true, '404', [], 'BundleDownloadFailed'],
])('a new bundle %s', async (_, forced, StatusCode, calls, event) => {
  fakeShell.installation = { attributes: { StatusCode }, metrics: { Duration: 5 } };
  announce({ ...current, bundle_version: '2', force_bundle_update: forced });
  const { dispatch } = start();
  // Two checks that come together fetch it once.
  await Promise.all([dispatch(checkVersions()), dispatch(checkVersions())]);
  const installed = ['installBundleAsync', url, '2'];
  const isMarked = calls.length > 0;
  expect(fakeShell.asked).toEqual([installed, ...calls, ...(isMarked ? [] : [installed])]);
  await settled();
  expect(fakeAnalytics.events.at(-1)).toMatchObject({
    event,
    attributes: { StatusCode },
    metrics: { Duration: 5 },
  });
});

test('one check that fails keeps none from running', async () => {
  const { dispatch } = start();
  dispatch(setVersionInfo({ ...current, bundle_version: '2' }));
  jest.spyOn(Shell, 'currentBundleAsync').mockRejectedValueOnce(new Error('busy'));
  const [first, second] = [dispatch(checkBundleVersion()), dispatch(checkBundleVersion())];
  await expect(first).rejects.toThrow('busy');
  await second;
  expect(fakeShell.nextBundle).toBe('2');
});
