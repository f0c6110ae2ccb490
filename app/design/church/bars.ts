// Colors and titles of the navigation bars and tabs.

import { featureFlags } from '@/app/core/config/flags';
import type { Theme } from '@/app/design/theme/theme';
import { Colors } from '@/app/design/tokens/colors';
import { getColorSetting } from './colors';
import { getSetting, type Settings } from './settings';

export interface NavigationSettings {
  navBarBackgroundColor: string;
  defaultNavBarBackgroundColor: string;
  navBarTintColor: string;
  tabBarBackgroundColor: string;
  tabBarInactiveTintColor: string;
  tabBarActiveTintColor: string;
  selectCampusTitle: string;
  homeHeaderTitle: string | null;
  homeHeaderImageUrl: string | null;
  darkHomeHeaderImageUrl?: string;
  dynamicTabIcon: string | null;
  dynamicTabLabel: string | null;
}

export const initialNavigationSettings: NavigationSettings = {
  navBarBackgroundColor: Colors.GREY_LIGHT_300,
  defaultNavBarBackgroundColor: Colors.GREY_LIGHT_300,
  navBarTintColor: Colors.BLACK,
  tabBarBackgroundColor: Colors.GREY_LIGHT_300,
  tabBarInactiveTintColor: Colors.BLACK,
  tabBarActiveTintColor: Colors.GREY,
  selectCampusTitle: 'Select campus',
  homeHeaderTitle: null,
  homeHeaderImageUrl: null,
  dynamicTabIcon: 'house-2',
  dynamicTabLabel: 'Home',
};

/** What the church has set; fields that it hasn't are undefined. */
export function makeNavigationSettings(settings: Settings): Partial<NavigationSettings> {
  const color = (key: string) => getColorSetting(settings, key);
  const text = (key: string) => getSetting<string>(settings, key);
  return {
    navBarBackgroundColor: color('ui.titlebar.color'),
    defaultNavBarBackgroundColor: color('ui.titlebar.color'),
    navBarTintColor: color('ui.titlebar.font.color'),
    tabBarBackgroundColor: color('ui.color.tab'),
    tabBarInactiveTintColor: color('ui.color.tab.inactive'),
    tabBarActiveTintColor: color('ui.color.tab.tint'),
    selectCampusTitle: text('ui.select.campus.title'),
    homeHeaderTitle: text('ui.titlebar.home_title'),
    homeHeaderImageUrl: text('app.branded_header_url'),
    darkHomeHeaderImageUrl: text('app.branded_header_url.dark'),
    dynamicTabIcon: text('ui.dhs.tab.icon'),
    dynamicTabLabel: text('ui.dhs.tab.label'),
  };
}

export const themeNavigationSettings = (
  settings: NavigationSettings,
  { themeColors: { background, image, text } }: Theme,
): NavigationSettings =>
  featureFlags.DARK_MODE()
    ? {
        ...settings,
        navBarBackgroundColor: background.navigationBar,
        navBarTintColor: text.navigationBar,
        tabBarInactiveTintColor: image.tabBarInactive,
        tabBarBackgroundColor: background.tabBar,
        tabBarActiveTintColor: image.tabBarActive,
      }
    : settings;
