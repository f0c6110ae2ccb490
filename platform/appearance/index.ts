import { Platform, StatusBar, useColorScheme as useSystemScheme } from 'react-native';
import type { SetStatusBar, UseColorScheme } from './types';

export const useColorScheme: UseColorScheme = () => (useSystemScheme() === 'dark' ? 'dark' : 'light');

export const setStatusBar: SetStatusBar = ({ color, style, hidden }) => {
  if (color && Platform.OS === 'android') StatusBar.setBackgroundColor(color);
  if (style) StatusBar.setBarStyle(style === 'light' ? 'light-content' : 'dark-content');
  if (hidden !== undefined) StatusBar.setHidden(hidden, 'fade');
};
