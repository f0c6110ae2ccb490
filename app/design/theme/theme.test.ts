import { setDarkModeSetting, setOsColorScheme } from '../../shell/themeActions';
import { makeNavigationSettings } from '../church/bars';
import { churchLooks } from '../church/looks';
import { settings, settingsInit } from '../church/settingsSlice';
import { blendColor, contrastOf } from '../tokens/colorMath';
import { defaultTheme, type Theme } from './theme';
import { getTheme, isDarkMode, theme } from './themeSlice';

type Look = keyof typeof churchLooks;

const stateOf = (look: Look, ...actions: Parameters<typeof theme>[1][]) =>
  ({
    settings: settings(undefined, settingsInit(structuredClone(churchLooks[look]))),
    theme: actions.reduce(theme, theme(undefined, { type: '' })),
  }) as never;

test.each([
  ['green', [], false],
  ['green', [setOsColorScheme('dark')], true],
  ['green', [setOsColorScheme('dark'), setDarkModeSetting('forceLight')], false],
  ['green', [setDarkModeSetting('forceDark')], true],
  ['nothing set', [setOsColorScheme('dark')], false],
] as [Look, Parameters<typeof theme>[1][], boolean][])('%s with %j: dark is %s', (look, actions, dark) => {
  expect(isDarkMode(stateOf(look, ...actions))).toBe(dark);
});

/** Half-transparent texts count as what they look like on their background. */
const contrastOn = (text: string, background: string) => contrastOf(blendColor(background, text), background);

const cases = Object.keys(churchLooks).flatMap(look =>
  ([setOsColorScheme('light'), setOsColorScheme('dark')] as const).map(scheme => [look, scheme] as const),
);

test.each(cases)('in "%s" with %j every text can be read', (look, scheme) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const { themeColors }: Theme = getTheme(stateOf(look as Look, scheme));
  warn.mockRestore();
  const { text, background } = themeColors;
  for (const role of ['primary', 'secondary', 'link'] as const) {
    for (const surface of ['default', 'card'] as const) {
      expect(contrastOn(text[role], background[surface])).toBeGreaterThanOrEqual(4.5);
    }
  }
  expect(text.navigationBar.toLowerCase()).not.toBe(background.navigationBar.toLowerCase());
});

test('a colour that nobody can read counts as not set, and is named once', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const state = stateOf('unreadable colour');
  expect(getTheme(state).themeColors.primary.default).toBe('#1173BC');
  expect(
    makeNavigationSettings((state as { settings: { current: never } }).settings.current)
      .navBarBackgroundColor,
  ).toBeUndefined();
  expect(warn.mock.calls.flat().join()).toContain('ui.color.primary');
  warn.mockRestore();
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
