import { useEffect } from 'react';
import { featureFlags } from '@/app/core/config/flags';
import { useAppSelector } from '@/app/core/store/hooks';
import { getSettings } from '@/app/design/church/settingsSlice';
import { matchStatusBar } from '@/app/design/church/statusBar';
import { useTheme } from '@/app/design/theme/useTheme';
import { setStatusBar } from '@/platform/appearance';
import { getNavigationSettings } from './navigation';

/** Keeps the status bar readable over a modal's plain header, for as long as the modal is mounted. */
export function useModalStatusBar(): void {
  const settings = useAppSelector(getSettings);
  const { navBarBackgroundColor } = useAppSelector(getNavigationSettings);
  const { isDarkMode, themeColors } = useTheme();
  const { card } = themeColors.background;
  useEffect(() => {
    if (!featureFlags.DARK_MODE()) return;
    setStatusBar({ color: card, style: isDarkMode ? 'light' : 'dark' });
    return () => matchStatusBar(settings, navBarBackgroundColor, isDarkMode);
  }, [settings, navBarBackgroundColor, isDarkMode, card]);
}
