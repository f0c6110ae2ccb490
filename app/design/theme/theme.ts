// The light and dark themes: colors by semantic role.

import { featureFlags } from '@/app/core/config/flags';
import { initialNavigationSettings, type NavigationSettings } from '@/app/design/church/bars';
import { getColorSetting, getPrimaryColor } from '@/app/design/church/colors';
import { Settings } from '@/app/design/church/settings';
import { getReadableForegroundColor, getTextColorOn } from '@/app/design/tokens/colorMath';
import { Colors } from '@/app/design/tokens/colors';

export interface ThemeColors {
  text: Record<
    | 'primary'
    | 'primaryInverted'
    | 'secondary'
    | 'tertiary'
    | 'quaternary'
    | 'disabled'
    | 'navigationBar'
    | 'placeholder'
    | 'error'
    | 'link'
    | 'buttonDisabled',
    string
  >;
  background: Record<
    | 'default'
    | 'defaultInverted'
    | 'card'
    | 'cardElevated'
    | 'navigationBar'
    | 'tabBar'
    | 'separator'
    | 'buttonDisabled',
    string
  >;
  image: Record<'tabBarInactive' | 'tabBarActive' | 'rowIndicator', string>;
  primary: Record<'default' | 'background', string>;
}

export interface Theme {
  themeColors: ThemeColors;
  isDarkMode: boolean;
}

/** An app without dark mode keeps the release's colors. */
const isRefreshed = featureFlags.DARK_MODE() && featureFlags.APP_UI_REFRESH();

/** A church that sets neither the title bar's color nor its text's gets the same blue for both. */
const readableOnBar = (text: string, bar: string) =>
  text.toLowerCase() === bar.toLowerCase() ? getTextColorOn(bar) : text;

export function getDefaultTheme(navigation: NavigationSettings, settings: Settings): Theme {
  const primary = getPrimaryColor(settings);
  return {
    isDarkMode: false,
    themeColors: {
      text: {
        primary: isRefreshed ? Colors.BLUE_GREY_DARK_300 : Colors.GREY_DARK_300,
        primaryInverted: Colors.WHITE,
        secondary: isRefreshed ? Colors.BLUE_GREY_DARK_300 : Colors.GREY_DARK_200,
        tertiary: isRefreshed ? Colors.BLUE_GREY_DARK_100 : Colors.GREY_DARK_100,
        quaternary: Colors.GREY,
        disabled: Colors.GREY_LIGHT_100,
        navigationBar: readableOnBar(navigation.navBarTintColor, navigation.navBarBackgroundColor),
        placeholder: Colors.GREY_LIGHT_100,
        error: Colors.RED_DARK_300,
        link: Colors.BLUE,
        buttonDisabled: Colors.WHITE,
      },
      background: {
        default: isRefreshed ? Colors.GREY_LIGHT_475 : Colors.GREY_LIGHT_500,
        defaultInverted: Colors.GREY_DARK_300,
        card: Colors.WHITE,
        cardElevated: Colors.GREY_LIGHT_500,
        navigationBar: navigation.navBarBackgroundColor,
        tabBar: navigation.tabBarBackgroundColor,
        separator: Colors.GREY_LIGHT_200,
        buttonDisabled: Colors.GREY_LIGHT_300,
      },
      image: {
        tabBarInactive: navigation.tabBarInactiveTintColor,
        tabBarActive: navigation.tabBarActiveTintColor,
        rowIndicator: isRefreshed ? Colors.BLUE_GREY_DARK_100 : Colors.GREY_LIGHT_100,
      },
      primary: { default: primary, background: primary },
    },
  };
}

export function getDarkTheme(navigation: NavigationSettings, settings: Settings): Theme {
  return {
    isDarkMode: true,
    themeColors: {
      text: {
        primary: Colors.WHITE,
        primaryInverted: Colors.BLACK,
        secondary: Colors.BLUE_GREY_LIGHT_350_ALPHA_70,
        tertiary: isRefreshed ? Colors.WHITE : Colors.BLUE_GREY_LIGHT_350_ALPHA_50,
        quaternary: Colors.BLUE_GREY_LIGHT_350_ALPHA_40,
        disabled: Colors.BLUE_GREY_DARK_145,
        navigationBar:
          getColorSetting(settings, 'ui.titlebar.font.color.dark') ??
          getReadableForegroundColor({
            lightForegroundColor: navigation.navBarTintColor,
            darkBackgroundColor: Colors.GREY_DARK_340,
            greyscaleFallbackColor: Colors.WHITE,
          }),
        placeholder: Colors.BLUE_GREY_DARK_145,
        error: Colors.RED_LIGHT_300,
        link: Colors.BLUE_LIGHT_100,
        buttonDisabled: Colors.WHITE_ALPHA_20,
      },
      background: {
        default: Colors.BLACK,
        defaultInverted: Colors.WHITE,
        card: isRefreshed ? Colors.BLUE_GREY_DARK_300 : Colors.BLUE_GREY_DARK_325,
        cardElevated: Colors.BLUE_GREY_DARK_285,
        navigationBar: Colors.GREY_DARK_340,
        tabBar: Colors.GREY_DARK_350,
        separator: Colors.BLUE_GREY_DARK_255,
        buttonDisabled: Colors.GREY_DARK_300,
      },
      image: {
        tabBarInactive: isRefreshed ? Colors.WHITE : Colors.BLUE_GREY_LIGHT_350_ALPHA_50,
        tabBarActive:
          getColorSetting(settings, 'ui.color.tab.tint.dark') ??
          getReadableForegroundColor({
            lightForegroundColor: navigation.tabBarActiveTintColor,
            darkBackgroundColor: Colors.GREY_DARK_350,
            greyscaleFallbackColor: Colors.BLUE_GREY_LIGHT_220,
          }),
        rowIndicator: isRefreshed ? Colors.WHITE : Colors.BLUE_GREY_LIGHT_350_ALPHA_50,
      },
      primary: {
        default: getPrimaryColor(settings, true),
        background: getPrimaryColor(settings, true, true),
      },
    },
  };
}

/** What a component gets outside any church. */
export const defaultTheme = getDefaultTheme(initialNavigationSettings, new Settings());
