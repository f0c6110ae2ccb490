// Selector that turns the app's theme into the church-management module's.
import { createSelector } from 'reselect';
import { featureFlags } from '@/app/core/config/flags';
import { getPrimaryColor } from '@/app/design/church/colors';
import type { Settings } from '@/app/design/church/settings';
import { getSettings } from '@/app/design/church/settingsSlice';
import { getTheme } from '@/app/design/theme/themeSlice';
import { readColor } from '@/app/design/tokens/colorMath';
import { Colors } from '@/app/design/tokens/colors';
import { getNavigationSettings } from '@/app/navigation/navigation';
import type { HostTheme } from '@/hmt';

/** Undefined, for the module's own color, when the church has set no color that can be read. */
const colorOf = (settings: Settings, key: string) => readColor(String(settings.get(key)));

const churchColors = (settings: Settings) => ({
  searchBar: colorOf(settings, 'ui.color.search.bar'),
  searchBarTint: colorOf(settings, 'ui.color.search.tint'),
  separator: colorOf(settings, 'ui.color.separator'),
});

function makeLegacyTheme(settings: Settings): HostTheme {
  const primary = getPrimaryColor(settings);
  return {
    ...churchColors(settings),
    primary,
    primaryBackground: primary,
    headerBackground: colorOf(settings, 'ui.titlebar.color'),
    headerTint: colorOf(settings, 'ui.titlebar.font.color'),
    primaryText: Colors.GREY_DARK_300,
    secondaryText: Colors.GREY,
    tertiaryText: Colors.GREY,
    disabledText: Colors.GREY_LIGHT_100,
    buttonDisabledText: Colors.WHITE,
    quaternaryText: Colors.GREY,
    placeholderText: Colors.GREY_LIGHT_100,
    errorText: Colors.RED_DARK_300,
    linkText: Colors.BLUE,
    background: Colors.GREY_LIGHT_400,
    cardBackground: Colors.WHITE,
    buttonDisabledBackground: Colors.GREY_LIGHT_300,
    rowIndicator: Colors.GREY_LIGHT_100,
    isDarkMode: false,
  };
}

export const getHMTTheme = createSelector(
  getSettings,
  getNavigationSettings,
  getTheme,
  (settings, { navBarBackgroundColor, navBarTintColor }, { themeColors, isDarkMode }): HostTheme => {
    if (!featureFlags.DARK_MODE()) return makeLegacyTheme(settings);
    const { primary, text, background, image } = themeColors;
    return {
      ...churchColors(settings),
      primary: primary.default,
      primaryBackground: primary.background,
      headerBackground: navBarBackgroundColor,
      headerTint: navBarTintColor,
      primaryText: text.primary,
      secondaryText: text.secondary,
      tertiaryText: text.tertiary,
      disabledText: text.disabled,
      buttonDisabledText: text.buttonDisabled,
      quaternaryText: text.quaternary,
      placeholderText: text.placeholder,
      errorText: text.error,
      linkText: text.link,
      background: isDarkMode ? background.default : Colors.GREY_LIGHT_400,
      cardBackground: background.card,
      buttonDisabledBackground: background.buttonDisabled,
      rowIndicator: image.rowIndicator,
      isDarkMode,
    };
  },
);
