import { useEffect } from 'react';
import { Analytics } from '@/app/core/analytics/analytics';
import { AnalyticsEventNames } from '@/app/core/analytics/analyticsEvents';
import { featureFlags } from '@/app/core/config/flags';
import { useTheme } from '@/app/design/theme/useTheme';

/** Reports whether the app is dark, on mount and at each change. */
export function useDarkModeAnalytics(): void {
  const { isDarkMode } = useTheme();
  useEffect(() => {
    if (!featureFlags.DARK_MODE()) return;
    Analytics.saveEvent({
      event: AnalyticsEventNames.DarkModeEnabled,
      attributes: { State: String(isDarkMode) },
    });
  }, [isDarkMode]);
}
