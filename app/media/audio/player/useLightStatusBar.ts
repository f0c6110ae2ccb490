import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { featureFlags } from '@/app/core/config/flags';
import { useAppSelector } from '@/app/core/store/hooks';
import { getSettings } from '@/app/design/church/settingsSlice';
import { matchStatusBar } from '@/app/design/church/statusBar';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getNavigationSettings } from '@/app/navigation/navigation';
import { setStatusBar } from '@/platform/appearance';

/** Suits the status bar to a black screen while that is focused, and then gives it the church's colors again. */
export function useLightStatusBar(): void {
  const settings = useAppSelector(getSettings);
  const { navBarBackgroundColor } = useAppSelector(getNavigationSettings);
  const { isDarkMode } = useTheme();
  useFocusEffect(
    useCallback(() => {
      if (!featureFlags.DARK_MODE()) return;
      setStatusBar({ color: Colors.BLACK, style: 'light' });
      return () => matchStatusBar(settings, navBarBackgroundColor, isDarkMode);
    }, [settings, navBarBackgroundColor, isDarkMode]),
  );
}
