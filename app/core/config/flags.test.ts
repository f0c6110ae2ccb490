import { getShellCapabilities, getSupportedFeatures } from './capabilities';
import { getShellCapabilityVersion } from './environment';
import { featureFlagAccessors, featureFlags, flagsForEnvironment, getFlags, getProdFlags } from './flags';
import { cat, development, type FlagTable, production, sandbox } from './flagTables';

const offIn = (table: FlagTable) =>
  Object.entries(getFlags(table))
    .filter(([, isEnabled]) => !isEnabled)
    .map(([name]) => name);

test('the environment file chooses the table', () => {
  const offInProduction = [
    'APP_UI_REFRESH',
    'APP_UI_REFRESH_PHOTO_LIST',
    'AUDIO_LIST_PLAY',
    'REINSTALL_BUNDLE_SAGA',
    'UPDATE_TERMS_AND_POLICY',
  ];
  expect(Object.keys(getProdFlags())).toHaveLength(49);
  expect(offIn(production)).toEqual(offInProduction);
  expect(offIn(sandbox)).toEqual(offInProduction);
  expect(offIn(cat)).toEqual(['APP_UI_REFRESH_PHOTO_LIST', 'AUDIO_LIST_PLAY']);
  expect(offIn(development)).toEqual(['APP_UI_REFRESH_PHOTO_LIST']);

  expect(flagsForEnvironment('.env')).toBe(development.Features);
  expect(flagsForEnvironment('.env.cat')).toBe(cat.Features);
  expect(flagsForEnvironment('.env.elsewhere')).toBe(production.Features);
  expect(featureFlags.DARK_MODE()).toBe(true);
  expect(featureFlags.APP_UI_REFRESH()).toBe(false);
});

test('testers override single flags, but not in production', () => {
  const overrides = { DARK_MODE: false, APP_UI_REFRESH: true };
  const inTest = featureFlagAccessors(production.Features, overrides, false);
  expect([inTest.DARK_MODE(), inTest.APP_UI_REFRESH(), inTest.VIDEO_PLAYER()]).toEqual([false, true, true]);
  const inProduction = featureFlagAccessors(production.Features, overrides, true);
  expect([inProduction.DARK_MODE(), inProduction.APP_UI_REFRESH()]).toEqual([true, false]);
});

test.each([
  ['21', 21],
  ['18.2', 18],
  ['', 0],
  ['new', 0],
])('capability version "%s" counts as %i', (text, version) =>
  expect(getShellCapabilityVersion(text)).toBe(version),
);

test.each([
  // os, version, capability: dark mode, PDF viewer, video player
  ['android', 33, 21, true, true, true],
  ['android', 33, 20, true, true, false],
  ['android', 28, 21, false, true, true],
  ['android', 33, 18, true, false, false],
  ['android', 33, 0, false, false, false],
  ['ios', 17, 18, true, false, true],
  ['ios', 13, 21, true, true, false],
  ['ios', 12, 21, false, true, false],
] as const)('%s %i with capability %i', (os, osVersion, capability, darkMode, pdfViewer, videoPlayer) => {
  const features = getSupportedFeatures(featureFlags, getShellCapabilities(capability), { os, osVersion });
  expect(features.DARK_MODE()).toBe(darkMode);
  expect(features.PDF_VIEWER()).toBe(pdfViewer);
  expect(features.GIVING_STATEMENTS()).toBe(pdfViewer);
  expect(features.VIDEO_PLAYER()).toBe(videoPlayer);
  expect(features.SVG_ICON_FONT()).toBe(os === 'android');
});

test('a feature whose flag is off is not supported', () => {
  const flags = featureFlagAccessors(production.Features, { DARK_MODE: false, VIDEO_PLAYER: false }, false);
  const features = getSupportedFeatures(flags, getShellCapabilities(21), { os: 'android', osVersion: 33 });
  expect([features.DARK_MODE(), features.VIDEO_PLAYER()]).toEqual([false, false]);
});
