import { Platform, StatusBar, useColorScheme as useSystemScheme } from 'react-native';
import { createStatusBar } from './createStatusBar';
import type { UseColorScheme } from './types';

export const useColorScheme: UseColorScheme = () => (useSystemScheme() === 'dark' ? 'dark' : 'light');

export const { setStatusBar, pushStatusBar } = createStatusBar(({ color, style, hidden }) => {
  if (color && Platform.OS === 'android') StatusBar.setBackgroundColor(color);
  if (style) StatusBar.setBarStyle(style === 'light' ? 'light-content' : 'dark-content');
  if (hidden !== undefined) StatusBar.setHidden(hidden, 'fade');
});
