// The names and params of all routes, for the compiler. A misspelt name or a wrong param fails the type check.
import type { ParamListBase } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';

/**
 * Params by route name; `undefined` where there are none. Each feature adds its own by `declare module` in its
 * `feature.ts`. Tabs and their content screens are named by the church's content, so they aren't listed.
 */
export interface Routes {
  Tabs: undefined;
}

/** The same for the screens of a stack that is itself the screen of a route, such as the steps of a sign-in. */
// biome-ignore lint/suspicious/noEmptyInterface: the features add theirs.
export interface NestedRoutes {}

export interface AllRoutes extends Routes, NestedRoutes {}

export type RouteName = keyof AllRoutes;

/** A route's name followed by its params, as the arguments of `navigate` and its like. */
export type RouteArgs<Names extends RouteName = RouteName> = {
  [Name in Names]: undefined extends AllRoutes[Name]
    ? [name: Name, params?: AllRoutes[Name]]
    : [name: Name, params: AllRoutes[Name]];
}[Names];

/** The routes that can be opened without params. */
export type PlainRouteName = {
  [Name in RouteName]: undefined extends AllRoutes[Name] ? Name : never;
}[RouteName];

type Opening = 'navigate' | 'push' | 'replace' | 'popTo' | 'preload';

/** The `navigation` prop of a screen in a stack. */
export type ScreenNavigation = Omit<StackNavigationProp<ParamListBase>, Opening> &
  Record<Opening, (...route: RouteArgs) => void>;

export interface ScreenProps<Name extends RouteName> {
  navigation: ScreenNavigation;
  route: { key: string; name: string; params: AllRoutes[Name] };
}

/** Types React Navigation's own `useNavigation()`. */
declare global {
  namespace ReactNavigation {
    interface RootParamList extends AllRoutes {}
  }
}
