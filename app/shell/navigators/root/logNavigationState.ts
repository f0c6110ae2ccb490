import type { NavigationState } from '@react-navigation/native';
import { getDevSettings } from '@/app/core/config/devSettings';
import { isProductionBuild } from '@/app/core/config/environment';
import { getRoutePath } from '@/app/navigation/routePath';

/** Logs each navigation state, if a developer has enabled it. */
export function logNavigationState(state: NavigationState): void {
  if (isProductionBuild()) return;
  const { isEnabled, isLoggingNavigation } = getDevSettings().inspector;
  if (!isEnabled || !isLoggingNavigation) return;
  const { path } = getRoutePath(state);
  console.debug('Navigation State', path.map(({ name }) => name).join(' > '), { state, path });
}
