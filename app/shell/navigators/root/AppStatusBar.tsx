// Keeps the status bar in the church's colors, in light and dark mode.
import { useEffect } from 'react';
import { useAppSelector } from '@/app/core/store/hooks';
import { getSettings } from '@/app/design/church/settingsSlice';
import { matchStatusBar } from '@/app/design/church/statusBar';
import { useTheme } from '@/app/design/theme/useTheme';
import { getNavigationSettings } from '@/app/navigation/navigation';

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
