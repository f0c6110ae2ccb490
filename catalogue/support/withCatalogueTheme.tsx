// Decorator that provides the theme and the church's navigation settings, controlled by three knobs.
import { type ComponentType, createContext, useContext, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { type NavigationSettings, themeNavigationSettings } from '@/app/design/church/bars';
import { Settings } from '@/app/design/church/settings';
import { getDarkTheme, getDefaultTheme } from '@/app/design/theme/theme';
import { AppThemeContext } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { boolean, color, select } from '@/catalogue/engine/knobs';
import { pictureUrl } from '@/catalogue/fixtures/pictureUrl';

const defaultBars: NavigationSettings = {
  dynamicTabIcon: null,
  dynamicTabLabel: null,
  selectCampusTitle: '',
  homeHeaderTitle: 'Wendrel',
  homeHeaderImageUrl: pictureUrl('lighthouse/logo.png'),
  navBarBackgroundColor: '#009bdf',
  defaultNavBarBackgroundColor: '#009bdf',
  navBarTintColor: '#f7f7f7',
  tabBarBackgroundColor: Colors.GREY_LIGHT_300,
  tabBarActiveTintColor: '#009bdf',
  tabBarInactiveTintColor: '#8c8c8c',
};

const presets: Record<string, NavigationSettings> = {
  default: defaultBars,
  white: {
    ...defaultBars,
    homeHeaderImageUrl: pictureUrl('lighthouse/logo-dark.png'),
    navBarBackgroundColor: Colors.WHITE,
    navBarTintColor: Colors.BLACK,
    tabBarBackgroundColor: Colors.WHITE,
    tabBarActiveTintColor: Colors.BLACK,
    tabBarInactiveTintColor: Colors.GREY_DARK_200,
  },
  grey: {
    ...defaultBars,
    navBarBackgroundColor: Colors.GREY_DARK_200,
    navBarTintColor: Colors.GREY_LIGHT_300,
    tabBarBackgroundColor: Colors.GREY_DARK_200,
    tabBarActiveTintColor: Colors.GREY_LIGHT_300,
    tabBarInactiveTintColor: Colors.GREY,
  },
};

const NavigationSettingsContext = createContext(defaultBars);

export const useNavigationSettings = () => useContext(NavigationSettingsContext);

export const withCatalogueTheme = (Story: ComponentType) => (
  <CatalogueTheme
    Story={Story}
    isDark={boolean('isDark', false)}
    bars={select('theme', presets, defaultBars)}
    primaryColor={color('primaryColor', Colors.BLUE)}
  />
);

interface Props {
  Story: ComponentType;
  isDark: boolean;
  bars: NavigationSettings;
  primaryColor: string;
}

function CatalogueTheme({ Story, isDark, bars, primaryColor }: Props) {
  // Style sheets are kept for each theme, so the theme only changes with its knobs.
  const theme = useMemo(() => {
    const id = 'ui.color.primary';
    const settings = new Settings(
      new Map([[id, { id, val: primaryColor, val_type: 'string', enabled: true }]]),
    );
    return isDark ? getDarkTheme(bars, settings) : getDefaultTheme(bars, settings);
  }, [isDark, bars, primaryColor]);
  const themedBars = useMemo(() => themeNavigationSettings(bars, theme), [bars, theme]);
  const backgroundColor = featureFlags.DARK_MODE()
    ? theme.themeColors.background.default
    : Colors.GREY_LIGHT_500;
  return (
    <AppThemeContext value={theme}>
      <NavigationSettingsContext value={themedBars}>
        <View style={[styles.page, { backgroundColor }]}>
          <Story />
        </View>
      </NavigationSettingsContext>
    </AppThemeContext>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
