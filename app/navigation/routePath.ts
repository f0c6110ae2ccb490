// Helpers that read React Navigation's nested state.
import type { NavigationState, PartialState } from '@react-navigation/native';

type State = NavigationState | PartialState<NavigationState>;
export type StateRoute = State['routes'][number];

const getRoute = ({ index, routes }: State): StateRoute => routes[index ?? routes.length - 1]!;

/** The routes with the focus, from the outermost navigator down to the screen that the user sees. */
export function getRoutePath(state: State): { path: StateRoute[]; route: StateRoute } {
  const route = getRoute(state);
  const inner = route.state && getRoutePath(route.state);
  return { path: [route, ...(inner?.path ?? [])], route: inner?.route ?? route };
}

/** Null as long as nothing is said about it: tabs are visible then. */
export function isTabBarVisible(tab: StateRoute | undefined): boolean | null {
  if (!tab?.state) return null;
  const { tabBarVisible = null } = (getRoute(tab.state).params ?? {}) as { tabBarVisible?: boolean };
  return tabBarVisible;
}
