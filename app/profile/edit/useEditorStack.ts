import { useFocusEffect } from '@react-navigation/native';
import type { StackNavigationOptions } from '@react-navigation/stack';
import { useCallback } from 'react';
import { featureFlags } from '@/app/core/config/flags';
import { useAppSelector } from '@/app/core/store/hooks';
import { getSettings } from '@/app/design/church/settingsSlice';
import { matchStatusBar } from '@/app/design/church/statusBar';
import { useTheme } from '@/app/design/theme/useTheme';
import { makeStackScreenOptions, simpleModalNavigationOptions } from '@/app/navigation/headers/headerOptions';
import { getNavigationSettings } from '@/app/navigation/navigation';
import { setStatusBar } from '@/platform/appearance';
import { DeviceUtil } from '@/platform/device';

/** The plain header of the editor's stacks. On an iPhone the status bar lies on it, and is matched to it. */
export function useEditorStack(): StackNavigationOptions {
  const settings = useAppSelector(getSettings);
  const bars = useAppSelector(getNavigationSettings);
  const theme = useTheme();
  const { isDarkMode } = theme;
  useFocusEffect(
    useCallback(() => {
      if (DeviceUtil.os !== 'ios' || !featureFlags.DARK_MODE()) return;
      setStatusBar({ style: isDarkMode ? 'light' : 'dark' });
      return () => matchStatusBar(settings, bars.navBarBackgroundColor, isDarkMode);
    }, [settings, bars, isDarkMode]),
  );
  return { ...makeStackScreenOptions(bars), ...simpleModalNavigationOptions({ borderBottomWidth: 1, theme }) };
}
