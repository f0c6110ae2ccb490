import type { NavigationState } from '@react-navigation/native';
import { getRoutePath } from '@/app/navigation/routePath';
import { getDevSettings } from '@/app/shell/devSettings';
import { isProductionBuild } from '@/app/shell/environment';

/** Shows a developer who has asked for it each place that the user comes to. */
export function logNavigationState(state: NavigationState): void {
  if (isProductionBuild()) return;
  const { isEnabled, isLoggingNavigation } = getDevSettings().inspector;
  if (!isEnabled || !isLoggingNavigation) return;
  const { path } = getRoutePath(state);
  console.debug('Navigation State', path.map(({ name }) => name).join(' > '), { state, path });
}
