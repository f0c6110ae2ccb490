// The module's theme and the hooks that read it. Not to be confused with the host's theme.
import { createContext, type DependencyList, useContext, useMemo } from 'react';
import { Dimensions, useWindowDimensions } from 'react-native';
import { type Color, darkPalette, lightPalette, type Palette } from './colors';

export interface ModuleTheme {
  colors: Palette;
  isDarkMode: boolean;
  statusBarHeight: number;
  gutters: { screen: number; content: number; full: number };
  /** The size of the window. */
  screen: { width: number; height: number };
}

/** The host's colors. The module's own colors are the default for those that it leaves out. */
export type HostTheme = { isDarkMode: boolean } & { [Key in Color]?: string };

export const defaultLightTheme = lightPalette;
export const defaultDarkTheme = darkPalette;

export const defaultTheme: ModuleTheme = {
  colors: defaultLightTheme,
  isDarkMode: false,
  statusBarHeight: 0,
  gutters: { screen: 8, content: 24, full: 32 },
  get screen() {
    const { width, height } = Dimensions.get('window');
    return { width, height };
  },
};

/** Outside the provider there are no colors, so a misplaced component is noticed. */
const noTheme = { ...defaultTheme, colors: {}, gutters: {}, screen: { width: 0, height: 0 } } as ModuleTheme;

export const ThemeContext = createContext(noTheme);

export const useTheme = (): ModuleTheme => useContext(ThemeContext);

/** The module's theme in the host's colors. */
export function useMergedTheme(hostTheme: HostTheme): ModuleTheme {
  const { width, height } = useWindowDimensions();
  return useMemo(() => {
    const { isDarkMode, ...colors } = hostTheme;
    const palette = isDarkMode ? defaultDarkTheme : defaultLightTheme;
    const overrides = Object.entries(colors).filter(([, color]) => color !== undefined);
    return {
      ...defaultTheme,
      isDarkMode,
      colors: { ...palette, ...Object.fromEntries(overrides) },
      screen: { width, height },
    };
  }, [hostTheme, width, height]);
}

/** A style that is only rebuilt when the theme or a dependency changes. */
export function useStyle<Style>(
  style: Style | ((theme: ModuleTheme) => Style),
  dependencies: DependencyList = [],
): Style {
  const theme = useTheme();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller lists what its factory reads.
  return useMemo(
    () => (typeof style === 'function' ? (style as (theme: ModuleTheme) => Style)(theme) : style),
    [theme, ...dependencies],
  );
}

export const useIsDarkMode = (): boolean => useTheme().isDarkMode;

export function useColorSchemeValue<Light, Dark>(light: Light, dark: Dark): Light | Dark {
  return useIsDarkMode() ? dark : light;
}

export const getDisabledOpacity = (disabled?: boolean): number => (disabled ? 0.4 : 1);

const opaque = { opacity: getDisabledOpacity(false) };
const dimmed = { opacity: getDisabledOpacity(true) };

export const getDisabledOpacityStyle = (disabled?: boolean) => (disabled ? dimmed : opaque);
