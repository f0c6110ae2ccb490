/** Each build loads the files anew, since they read its settings as they load. */
async function loadBuild(build: string, os: 'android' | 'ios' = 'android') {
  process.env.EXPO_PUBLIC_ENV_FILE = build;
  jest.resetModules();
  const { fakeDevice } =
    require('@/platform/device/index.fake') as typeof import('@/platform/device/index.fake');
  fakeDevice.set({ os });
  const { loadDevSettings } =
    require('@/app/core/config/devSettings') as typeof import('@/app/core/config/devSettings');
  await loadDevSettings('{"inspector":{"isEnabled":true}}');
  require('./entry');
  return (require('@/app/core/devTools') as typeof import('@/app/core/devTools')).getDevTools();
}

afterAll(() => {
  delete process.env.EXPO_PUBLIC_ENV_FILE;
});

test('only a CAT build connects to the inspector', async () => {
  expect((await loadBuild('.env.cat')).inspector).toBeDefined();
  expect((await loadBuild('.env')).inspector).toBeUndefined();
});

test('the menu can be removed on Android alone', async () => {
  expect((await loadBuild('.env')).getTesterMenuSwitch?.()?.label).toBe('Disable Tester Menu');
  expect((await loadBuild('.env', 'ios')).getTesterMenuSwitch?.()).toBeUndefined();
});
