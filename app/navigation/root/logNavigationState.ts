import type { NavigationState } from '@react-navigation/native';
import { getDevSettings } from '../../shell/devSettings';
import { isProductionBuild } from '../../shell/environment';
import { getRoutePath } from '../routePath';

/** Shows a developer who has asked for it each place that the user comes to. */
export function logNavigationState(state: NavigationState): void {
  if (isProductionBuild()) return;
  const { isEnabled, isLoggingNavigation } = getDevSettings().inspector;
  if (!isEnabled || !isLoggingNavigation) return;
  const { path } = getRoutePath(state);
  console.debug('Navigation State', path.map(({ name }) => name).join(' > '), { state, path });
}
