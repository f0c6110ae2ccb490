// The `theme` slice: the dark-mode state, and the theme derived from it and from the church's colors.
import { createReducer } from '@reduxjs/toolkit';
import { createSelector } from 'reselect';
import { supportedFeatures } from '@/app/core/config/capabilities';
import type { RootState } from '@/app/core/store/state';
import {
  SET_DARK_MODE_SETTING,
  SET_OS_COLOR_SCHEME,
  type setDarkModeSetting,
  type setOsColorScheme,
} from '@/app/core/store/themeActions';
import {
  initialNavigationSettings,
  makeNavigationSettings,
  type NavigationSettings,
} from '@/app/design/church/bars';
import { getPrimaryColor } from '@/app/design/church/colors';
import { getIsDarkModeEnabled, getSettings } from '@/app/design/church/settingsSlice';
import { getDarkTheme, getDefaultTheme } from './theme';

/**
 * Both fields take their types from the action creators, so a value added to an action's type is
 * accepted here without a change.
 */
export interface ThemeState {
  darkModeSetting: ReturnType<typeof setDarkModeSetting>['darkModeSetting'];
  /** As the phone last reported it. */
  osColorScheme: ReturnType<typeof setOsColorScheme>['osColorScheme'];
}

/**
 * Merges the slice into the shared `RootState` type. This adds no state at runtime: the selectors
 * below need the reducer mounted under the key `theme`.
 */
declare module '@/app/core/store/state' {
  interface RootState {
    theme: ThemeState;
  }
}

/**
 * With `system` and no report from the OS yet, `isDarkMode` gives false, so the app starts light.
 */
export const initialState: ThemeState = { darkModeSetting: 'system', osColorScheme: null };

export const themeReducer = createReducer(initialState, on =>
  on
    .addCase(SET_OS_COLOR_SCHEME, (state, { osColorScheme }: ReturnType<typeof setOsColorScheme>) => {
      state.osColorScheme = osColorScheme;
    })
    .addCase(SET_DARK_MODE_SETTING, (state, { darkModeSetting }: ReturnType<typeof setDarkModeSetting>) => {
      state.darkModeSetting = darkModeSetting;
    }),
);
/**
 * State without this slice gives undefined, which `isDarkMode` treats like `system` with no dark
 * scheme.
 */
export const getDarkModeSetting = (state: Partial<RootState>) => state.theme?.darkModeSetting;
export const getOsColorScheme = (state: Partial<RootState>) => state.theme?.osColorScheme;

/**
 * A forced setting beats the phone: `forceLight` with a dark phone is light, `forceDark` with a
 * null scheme is dark, and `system` follows the phone. Without support or permission even
 * `forceDark` is light.
 */
export const isDarkMode = createSelector(
  getDarkModeSetting,
  getOsColorScheme,
  getIsDarkModeEnabled,
  (setting, scheme, isAllowed) =>
    supportedFeatures.DARK_MODE() &&
    isAllowed &&
    (setting === 'forceDark' || (setting !== 'forceLight' && scheme === 'dark')),
);

/**
 * Entries that are undefined must go before the merge, because spreading them would overwrite the
 * initial values. Null is kept and does replace an initial value.
 */
export const getUnThemedNavigationSettings = createSelector(getSettings, (settings): NavigationSettings => {
  const chosen = Object.entries(makeNavigationSettings(settings)).filter(([, value]) => value !== undefined);
  return { ...initialNavigationSettings, ...Object.fromEntries(chosen) };
});

/**
 * Memoized for identity as well as speed: `stylesFor` keeps its style sheets by theme object, so a
 * new but equal theme would have them all created again.
 */
export const getTheme = createSelector(
  isDarkMode,
  getUnThemedNavigationSettings,
  getSettings,
  (isDark, navigation, settings) =>
    isDark ? getDarkTheme(navigation, settings) : getDefaultTheme(navigation, settings),
);

export const getAppPrimaryColor = createSelector(getSettings, isDarkMode, (settings, isDark) =>
  getPrimaryColor(settings, isDark),
);

/** For large areas, which need less contrast than texts. */
export const getAppPrimaryBackgroundColor = createSelector(getSettings, isDarkMode, (settings, isDark) =>
  getPrimaryColor(settings, isDark, true),
);
