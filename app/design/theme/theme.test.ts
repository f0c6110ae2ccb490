import type { UnknownAction } from '@reduxjs/toolkit';
import { supportedFeatures } from '@/app/core/config/capabilities';
import type { RootState } from '@/app/core/store/state';
import { setDarkModeSetting, setOsColorScheme } from '@/app/core/store/themeActions';
import { churchLooks } from '@/app/design/church/looks';
import type { ContentSetting } from '@/app/design/church/settings';
import { settings, settingsInit } from '@/app/design/church/settingsSlice';
import { blendColor, contrastOf } from '@/app/design/tokens/colorMath';
import { Colors } from '@/app/design/tokens/colors';
import { Addresses } from '@/server/content/addresses';
import { demoChurches } from '@/server/content/demoChurches';
import { settingRows } from '@/server/content/settings';
import { defaultTheme, getDarkTheme } from './theme';
import { getTheme, getUnThemedNavigationSettings, isDarkMode, themeReducer } from './themeSlice';

type Church = keyof typeof churchLooks;

const stateOf = (church: Church, ...actions: UnknownAction[]) =>
  ({
    settings: settings(undefined, settingsInit(structuredClone(churchLooks[church]))),
    theme: actions.reduce(themeReducer, themeReducer(undefined, { type: '' })),
  }) as RootState;

let warn: jest.SpyInstance;
beforeEach(() => {
  warn = jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

test.each<[Church, UnknownAction[], boolean]>([
  ['green', [], false],
  ['green', [setOsColorScheme('dark')], true],
  ['green', [setOsColorScheme('dark'), setDarkModeSetting('forceLight')], false],
  ['green', [setDarkModeSetting('forceDark')], true],
  ['nothing set', [setOsColorScheme('dark')], false],
])('%s with %j: dark is %s', (church, actions, dark) => {
  expect(isDarkMode(stateOf(church, ...actions))).toBe(dark);
});

test('a phone that is too old for dark mode stays light', () => {
  jest.spyOn(supportedFeatures, 'DARK_MODE').mockReturnValue(false);
  isDarkMode.memoizedResultFunc.clearCache();
  expect(getTheme(stateOf('green', setOsColorScheme('dark'))).isDarkMode).toBe(false);
  isDarkMode.memoizedResultFunc.clearCache();
});

/** The look is fixed when the theme's code loads. */
async function loadTheme(isRefreshed: boolean, hasDarkMode = true) {
  let loaded: typeof getTheme | undefined;
  await jest.isolateModulesAsync(async () => {
    await (await import('@/app/core/config/devSettings')).loadDevSettings();
    const { featureFlags } = await import('@/app/core/config/flags');
    jest.spyOn(featureFlags, 'APP_UI_REFRESH').mockReturnValue(isRefreshed);
    jest.spyOn(featureFlags, 'DARK_MODE').mockReturnValue(hasDarkMode);
    loaded = (await import('./themeSlice')).getTheme;
  });
  return loaded!;
}

/** Half-transparent texts count as what they look like on their background. */
const contrastOn = (text: string, background: string) => contrastOf(blendColor(background, text), background);

describe.each([
  ['release', false, '#F7F7F8'],
  ['refreshed', true, '#F5F6FA'],
])('in the %s look', (_, isRefreshed, page) => {
  let themeOf: typeof getTheme;
  beforeAll(async () => {
    themeOf = await loadTheme(isRefreshed);
    expect(themeOf(stateOf('green')).themeColors.background.default).toBe(page);
  });

  const cases = (Object.keys(churchLooks) as Church[]).flatMap(church =>
    (['light', 'dark'] as const).map(scheme => [church, scheme] as const),
  );

  test.each(cases)('every text of "%s" can be read on a %s phone', (church, scheme) => {
    const { text, background } = themeOf(stateOf(church, setOsColorScheme(scheme))).themeColors;
    for (const role of ['primary', 'secondary', 'link'] as const) {
      for (const surface of ['default', 'card'] as const) {
        expect(contrastOn(text[role], background[surface])).toBeGreaterThanOrEqual(4.5);
      }
    }
    expect(contrastOn(text.navigationBar, background.navigationBar)).toBeGreaterThanOrEqual(3);
  });
});

test('without dark mode the refreshed look has the colors of the release', async () => {
  const [release, refreshed] = [await loadTheme(false, false), await loadTheme(true, false)];
  expect(refreshed(stateOf('green'))).toEqual(release(stateOf('green')));
});

const demoCases = demoChurches.flatMap(church =>
  (['light', 'dark'] as const).map(scheme => [church.name, scheme, church] as const),
);

test.each(demoCases)('the colors of %s can be read on a %s phone', (_, scheme, church) => {
  const rows = settingRows(church, '', '1', new Addresses(church.keyword)) as unknown as ContentSetting[];
  const state = {
    settings: settings(undefined, settingsInit(rows)),
    theme: themeReducer(undefined, setOsColorScheme(scheme)),
  } as RootState;
  const { text, background, image, primary } = getTheme(state).themeColors;
  const pairs = [
    [text.navigationBar, background.navigationBar],
    [image.tabBarActive, background.tabBar],
    [image.tabBarInactive, background.tabBar],
    [primary.default, background.default],
    [primary.default, background.card],
    [Colors.WHITE, primary.background],
  ] as const;
  for (const [color, surface] of pairs) expect(contrastOn(color, surface)).toBeGreaterThanOrEqual(4.5);
});

test.each([
  // church, phone; its color, the title bar, the title
  ['green', 'light', '#1B7F5C', '#1B7F5C', '#FFFFFF'],
  ['grey', 'light', '#4D4D4D', '#F0F0F0', '#262626'],
  ['grey', 'dark', '#757575', '#171717', '#FFFFFF'],
  ['nothing set', 'light', '#1173BC', '#1173BC', '#FFFFFF'],
  ['unreadable colour', 'light', '#1173BC', '#E6E6E6', '#1173BC'],
] as const)('"%s" on a %s phone is %s, with a bar in %s and its title in %s', (church, scheme, ...colors) => {
  const { primary, background, text } = getTheme(stateOf(church, setOsColorScheme(scheme))).themeColors;
  expect([primary.default, background.navigationBar, text.navigationBar]).toEqual(colors);
});

test('each colour that nobody can read is named once', () => {
  const state = stateOf('unreadable colour');
  getTheme(state);
  getDarkTheme(getUnThemedNavigationSettings(state), state.settings.current);
  const keys = warn.mock.calls.map(([warning]) => warning.match(/"(.+?)"/)[1]);
  expect(keys.sort()).toEqual(['ui.color.primary', 'ui.color.tab.tint', 'ui.titlebar.color']);
});

test('outside any church the built-in colours hold', () => {
  const { text, background, image, primary } = defaultTheme.themeColors;
  expect([text.navigationBar, background.navigationBar, background.tabBar]).toEqual([
    '#000000',
    '#E6E6E6',
    '#E6E6E6',
  ]);
  expect([image.tabBarInactive, image.tabBarActive]).toEqual(['#000000', '#999999']);
  expect(primary).toEqual({ default: '#1173BC', background: '#1173BC' });
});
