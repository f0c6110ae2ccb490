// Tests device info and geolocation.

import { featureFlags } from '@/app/core/config/flags';
import { thunkServices } from '@/app/core/store/services';
import { servicesFeature } from '@/app/services/feature';
import { createAppStore } from '@/app/shell/start/store';
import { fakeDevice } from '@/platform/device/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { fakePermissions } from '@/platform/permissions/index.fake';
import { fakePosition } from '@/platform/position/index.fake';
import { restoreForTest } from '@/platform/savedState/restoreForTest.fake';
import { fakeSecrets } from '@/platform/secrets/index.fake';
import { gatherDeviceInfoRoutine, getDeviceInfo } from './deviceInfo';
import { getCoords, getCurrentPosition } from './geolocation';
import { locationService } from './locationService';
import { Permissions, requireAndroidRuntimePermissions } from './permissions';

/**
 * Gives the sagas, thunks and fakes behind a dispatch time to finish, since dispatching returns
 * before they do.
 */
const pause = () => new Promise(resolve => setTimeout(resolve, 5));

// The fakes are shared modules, so a permission or failure set in one test would otherwise reach
// the next.
beforeEach(() => {
  fakeDevice.reset();
  fakePosition.reset();
  fakePermissions.reset();
  fakeKeyValue.reset();
  fakeSecrets.reset();
});

// Puts back the spied flag and console methods, which the resets above don't touch.
afterEach(() => jest.restoreAllMocks());

test('the facts are gathered, and stay when the phone fails later', async () => {
  const store = createAppStore([servicesFeature], thunkServices);
  store.dispatch(gatherDeviceInfoRoutine());
  // Checked without a pause: loading is set by the trigger itself, before any fact has come in.
  expect(store.getState().deviceInfo.loading).toBe(true);
  await pause();
  const facts = {
    manufacturer: 'Harbour',
    model: 'Harbour 5',
    uniqueId: 'phone-1',
    applicationName: 'Nave',
    applicationVersion: '1.0.0.1',
    operatingSystem: 'android',
    operatingSystemVersion: '13',
  };
  expect(store.getState().deviceInfo).toEqual({ deviceInfo: facts, loading: false, error: null });

  // The second round fails after a good one, so the error has to show up next to the facts
  // gathered before.
  fakeDevice.failure = new Error('no facts');
  store.dispatch(gatherDeviceInfoRoutine());
  await pause();
  expect(store.getState().deviceInfo).toMatchObject({ loading: false, error: fakeDevice.failure });
  expect(getDeviceInfo(store.getState())).toEqual(facts);
  // Triggering again clears the old error at once, so this is checked before the new round has
  // failed.
  store.dispatch(gatherDeviceInfoRoutine());
  expect(store.getState().deviceInfo.error).toBeNull();
});

test('the last known position outlives a restart without permission', async () => {
  const first = createAppStore([servicesFeature], thunkServices);
  await restoreForTest(first);
  expect(getCoords(first.getState())).toEqual({});
  first.dispatch(getCurrentPosition());
  await pause();
  // Writes the position out, so that the second store can start from it.
  await first.savedState.save();

  // With the permission gone the second store can't look for a position, so the one it shows must
  // have come from the saved state.
  fakePosition.permission = 'denied';
  const second = createAppStore([servicesFeature], thunkServices);
  await restoreForTest(second);
  second.dispatch(getCurrentPosition());
  await pause();
  expect(second.getState().geolocation).toEqual({
    coords: { latitude: 44.1462, longitude: -64.541, accuracy: 10 },
    dateUpdate: Date.UTC(2026, 2, 1),
  });
});

test('a position without coordinates changes nothing', async () => {
  const store = createAppStore([servicesFeature], thunkServices);
  // Lacks the coordinates that the type demands, hence the cast. The reducer then returns the old
  // state, so the timestamp 1 is not kept either.
  fakePosition.answer = { timestamp: 1 } as never;
  store.dispatch(getCurrentPosition());
  await pause();
  expect(store.getState().geolocation).toEqual({ coords: {}, dateUpdate: null });
});

/**
 * Shared by the table's input and its expectation, because `toBe` compares the identity of the
 * error.
 */
const lost = new Error('no satellites');

// Covers the newer rule, under which 'granted' alone leads to a look. In the other rows neither
// callback runs, which differs from the second row, where looking fails and the error callback
// gets that very error.
test.each([
  ['granted', {}, 'found'],
  ['granted', lost, lost],
  ['denied', {}, 'not called'],
  ['undetermined', {}, 'not called'],
  [new Error('unknown'), {}, 'not called'],
] as const)(
  'with the permission %s and the answer %s the caller gets %s',
  async (permission, answer, expected) => {
    jest.spyOn(console, 'warn').mockImplementation();
    Object.assign(fakePosition, { permission, answer });
    // Stays as it is unless a callback runs, which tells silence apart from a success or an error.
    let got: unknown = 'not called';
    const note = (value: unknown) => {
      got = value;
    };
    await locationService.getCurrentPosition(() => note('found'), note);
    await pause();
    expect(got).toBe(expected);
  },
);

test('the older way looks for a position as soon as the question was answered', async () => {
  jest.spyOn(featureFlags, 'ANDROID_12_UPGRADE').mockReturnValue(false);
  for (const permission of ['undetermined', 'denied'] as const) {
    fakePosition.permission = permission;
    await locationService.getCurrentPosition(() => {});
  }
  // Two calls but one look: with the flag off, 'undetermined' still holds it back, while 'denied'
  // lets it through.
  expect(fakePosition.asked).toHaveLength(1);
});

test('what a caller leaves open gets its default', async () => {
  await locationService.getCurrentPosition(() => {}, undefined, { timeout: 5000 });
  // The caller's timeout of 5000 replaces the default of 20000, and the other two options keep
  // their defaults.
  expect(fakePosition.asked).toEqual([{ enableHighAccuracy: false, timeout: 5000, maximumAge: 10000 }]);
});

const calendar = 'android.permission.WRITE_CALENDAR';

// In the last row the request fails with an error. The caller still gets a plain false, and the
// error goes to the console once.
test.each([
  [true, true, 0],
  [false, false, 0],
  [new Error('no window'), false, 1],
])('asked for a permission, the owner answers %s', async (answer, isGranted, complaints) => {
  const complain = jest.spyOn(console, 'error').mockImplementation();
  fakePermissions.answer = answer;
  expect(await Permissions.grantPermissions(calendar)).toBe(isGranted);
  expect(await Permissions.checkPermission(calendar)).toBe(isGranted);
  // With no complaints expected the array is empty, so the first two rows also prove that nothing
  // was logged.
  expect(complain.mock.calls).toEqual(
    Array(complaints).fill([`Error requesting permission ${calendar}`, answer]),
  );
});

// Version 23 is the first that counts. A high version on iOS doesn't, as the system is tested as
// well.
test.each([
  ['android', 23, true],
  ['android', 22, false],
  ['ios', 17, false],
] as const)('%s %i asks for permissions while it runs: %s', (os, osVersion, asks) => {
  fakeDevice.set({ os, osVersion });
  expect(requireAndroidRuntimePermissions()).toBe(asks);
});
