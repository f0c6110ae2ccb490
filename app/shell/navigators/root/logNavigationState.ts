import type { NavigationState } from '@react-navigation/native';
import { display } from '@/app/core/devTools';
import { getRoutePath } from '@/app/navigation/routePath';

/** Shows each navigation state in the inspector. */
export function logNavigationState(state: NavigationState): void {
  const { path } = getRoutePath(state);
  const preview = path.map(({ name }) => name).join(' > ');
  display('navigation', { name: 'Navigation State', preview, value: { state, path } });
}
