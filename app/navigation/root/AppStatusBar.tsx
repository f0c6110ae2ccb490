// Keeps the phone's status bar in the church's colours, in light and dark.
import { useEffect } from 'react';
import { getSettings } from '../../design/church/settingsSlice';
import { matchStatusBar } from '../../design/church/statusBar';
import { useTheme } from '../../design/theme/useTheme';
import { useAppSelector } from '../../shell/hooks';
import { getNavigationSettings } from '../navigation';

export function AppStatusBar() {
  const settings = useAppSelector(getSettings);
  const { navBarBackgroundColor } = useAppSelector(getNavigationSettings);
  const { isDarkMode } = useTheme();
  useEffect(
    () => matchStatusBar(settings, navBarBackgroundColor, isDarkMode),
    [settings, navBarBackgroundColor, isDarkMode],
  );
  return null;
}
