import { featureFlags } from '@/app/core/config/flags';
import type { RootState } from '@/app/core/store/state';
import { setOsColorScheme } from '@/app/core/store/themeActions';
import { churchLooks } from '@/app/design/church/looks';
import { settings, settingsInit } from '@/app/design/church/settingsSlice';
import { themeReducer } from '@/app/design/theme/themeSlice';
import { getHMTTheme } from './getHMTTheme';

const stateOf = (church: keyof typeof churchLooks, scheme: 'light' | 'dark') =>
  ({
    settings: settings(undefined, settingsInit(structuredClone(churchLooks[church]))),
    theme: themeReducer(undefined, setOsColorScheme(scheme)),
  }) as RootState;

afterEach(() => jest.restoreAllMocks());

test.each([
  // dark mode is built in, phone; background, text, title bar
  [true, 'light', '#F0F0F0', '#262626', '#1B7F5C'],
  [true, 'dark', '#000000', '#FFFFFF', '#171717'],
  [false, 'dark', '#F0F0F0', '#262626', '#1B7F5C'],
] as const)('with dark mode %s, the module on a %s phone', (isBuiltIn, scheme, background, text, bar) => {
  jest.spyOn(featureFlags, 'DARK_MODE').mockReturnValue(isBuiltIn);
  const theme = getHMTTheme(stateOf('green', scheme));
  expect([theme.background, theme.primaryText, theme.headerBackground]).toEqual([background, text, bar]);
  expect(theme.isDarkMode).toBe(isBuiltIn && scheme === 'dark');
});

test('a color that can’t be read is left to the module', () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(featureFlags, 'DARK_MODE').mockReturnValue(false);
  expect(getHMTTheme(stateOf('unreadable colour', 'light')).headerBackground).toBeUndefined();
});
