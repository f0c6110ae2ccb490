// What all screens get from above: the theme, the phone's safe edges, and the alert that lies over them.
import { type ReactNode, useEffect } from 'react';
import { SafeAreaSource } from '../../../platform/safeArea';
import { DropdownAlertContainer } from '../../design/alerts/DropdownAlertContainer';
import { loadStreamlineOutlines } from '../../design/icons/outlines';
import { getTheme } from '../../design/theme/themeSlice';
import { useOsColorSchemeSync } from '../../design/theme/useOsColorSchemeSync';
import { AppThemeContext } from '../../design/theme/useTheme';
import { useAppSelector } from '../hooks';

export function ThemedRoot({ children }: { children: ReactNode }) {
  useOsColorSchemeSync();
  useEffect(loadStreamlineOutlines, []);
  return (
    <AppThemeContext value={useAppSelector(getTheme)}>
      <SafeAreaSource>
        {children}
        <DropdownAlertContainer />
      </SafeAreaSource>
    </AppThemeContext>
  );
}
