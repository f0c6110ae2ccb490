import type { DevSettings } from './devSettings';

/** Each run of the app reads its settings anew, so each test loads the files anew. */
async function startBuild(build: string, stored?: string) {
  process.env.EXPO_PUBLIC_ENV_FILE = build;
  jest.resetModules();
  const { fakeKeyValue } =
    require('@/platform/keyValue/index.fake') as typeof import('@/platform/keyValue/index.fake');
  if (stored !== undefined) fakeKeyValue.entries.set('dev_settings', stored);
  const settings = require('./devSettings') as typeof import('./devSettings');
  return { ...settings, fakeKeyValue };
}

const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});

beforeEach(() => warn.mockClear());
afterAll(() => {
  delete process.env.EXPO_PUBLIC_ENV_FILE;
});

test('settings must be loaded before they are asked for', async () => {
  const { getDevSettings, loadDevSettings } = await startBuild('.env');
  expect(getDevSettings).toThrow('devSettings must be loaded before it can be used');
  await loadDevSettings();
  expect(getDevSettings().isTesterMenuEnabled).toBe(true);
});

const cases: [name: string, stored: string, expected: Partial<DevSettings>, warnings: number][] = [
  [
    'lay over the defaults',
    '{"isCatalogueEnabled":true}',
    { isCatalogueEnabled: true, isTesterMenuEnabled: true },
    0,
  ],
  ['replace a record whole', '{"inspector":{"isEnabled":true}}', { inspector: { isEnabled: true } }, 0],
  ['are no JSON', '{"isCat', { isCatalogueEnabled: false }, 1],
  ['are no record', '[true]', { isCatalogueEnabled: false }, 1],
  [
    'have a field of a wrong type',
    '{"isCatalogueEnabled":"yes","featureFlagOverrides":{"DARK_MODE":"off"},"isHMTDebugScreenEnabled":true}',
    { isCatalogueEnabled: false, featureFlagOverrides: {}, isHMTDebugScreenEnabled: true },
    1,
  ],
];

test.each(cases)('stored settings that %s', async (_, stored, expected, warnings) => {
  const { getDevSettings, loadDevSettings } = await startBuild('.env.cat', stored);
  await loadDevSettings();
  expect(getDevSettings()).toMatchObject(expected);
  expect(getDevSettings().inspector).toEqual(
    expected.inspector ?? expect.objectContaining({ isEnabled: false }),
  );
  expect(warn).toHaveBeenCalledTimes(warnings);
});

test('what is saved counts from the next start on', async () => {
  const { getDevSettings, loadDevSettings, saveDevSettings, fakeKeyValue } = await startBuild('.env');
  await loadDevSettings();
  await saveDevSettings({ ...getDevSettings(), isCatalogueEnabled: true });
  expect(getDevSettings().isCatalogueEnabled).toBe(false);

  const next = await startBuild('.env', fakeKeyValue.entries.get('dev_settings'));
  await next.loadDevSettings();
  expect(next.getDevSettings().isCatalogueEnabled).toBe(true);
});

test('a store that fails costs the settings, not the start', async () => {
  const { getDevSettings, loadDevSettings, saveDevSettings, fakeKeyValue } = await startBuild('.env');
  fakeKeyValue.failing = { getItem: new Error('locked'), setItem: new Error('full') };
  await loadDevSettings();
  await saveDevSettings(getDevSettings());
  expect(getDevSettings().isTesterMenuEnabled).toBe(true);
  expect(warn).toHaveBeenCalledTimes(2);
});

test('a production build neither reads nor writes them', async () => {
  const stored = '{"isCatalogueEnabled":true}';
  const { getDevSettings, loadDevSettings, saveDevSettings, fakeKeyValue } = await startBuild(
    '.env.sandbox',
    stored,
  );
  await loadDevSettings();
  await saveDevSettings({ ...getDevSettings(), isTesterMenuEnabled: false });
  expect(getDevSettings().isCatalogueEnabled).toBe(false);
  expect(fakeKeyValue.asked).toEqual([]);
});
