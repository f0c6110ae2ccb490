// Theme hooks: `useThemedStyles` turns a function of the theme into a style sheet, memoized per theme.
import { createContext, type ReactNode, useContext } from 'react';
import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import { defaultTheme, type Theme } from './theme';

export type StylesCreator<Styles = Record<string, ViewStyle | TextStyle | ImageStyle>> = (
  theme: Theme,
) => Styles;

export const AppThemeContext = createContext<Theme>(defaultTheme);

export const useTheme = () => useContext(AppThemeContext);

/** Shared by all components: two hundred rows of a list have one style sheet. */
const sheets = new WeakMap<Theme, Map<StylesCreator<unknown>, unknown>>();

export function stylesFor<Styles>(stylesCreator: StylesCreator<Styles>, theme: Theme): Styles {
  const ofTheme = sheets.get(theme) ?? new Map<StylesCreator<unknown>, unknown>();
  sheets.set(theme, ofTheme);
  if (!ofTheme.has(stylesCreator)) ofTheme.set(stylesCreator, stylesCreator(theme));
  return ofTheme.get(stylesCreator) as Styles;
}

export const useThemedStyles = <Styles>(stylesCreator: StylesCreator<Styles>): Styles =>
  stylesFor(stylesCreator, useTheme());

/** For components that can't call hooks. */
export const ThemeConsumer = ({ children }: { children: (theme: Theme) => ReactNode }) =>
  children(useTheme());
