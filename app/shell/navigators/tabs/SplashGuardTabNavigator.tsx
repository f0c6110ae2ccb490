// Tab navigator that ignores tab changes while a deep link is resolving on its splash screen.
import {
  type BottomTabNavigationEventMap,
  type BottomTabNavigationOptions,
  type BottomTabNavigatorProps,
  BottomTabView,
} from '@react-navigation/bottom-tabs';
import {
  createNavigatorFactory,
  type ParamListBase,
  type TabActionHelpers,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import { getRoutePath } from '@/app/navigation/routePath';

const heldTypes = ['POP', 'PUSH', 'NAVIGATE', 'GO_BACK'];

interface Action {
  type: string;
  /** The link's own steps are marked. */
  allowDeepLinkingNavigation?: boolean;
}

function SplashGuardRouter(options: TabRouterOptions): ReturnType<typeof TabRouter> {
  const router = TabRouter(options);
  return {
    ...router,
    getStateForAction(state, action, actionOptions) {
      const { type, allowDeepLinkingNavigation }: Action = action;
      const isHeld =
        heldTypes.includes(type) &&
        !allowDeepLinkingNavigation &&
        getRoutePath(state).route.name === 'SplashScreen';
      // Without a state the action would go to the navigator above.
      return isHeld ? state : router.getStateForAction(state, action, actionOptions);
    },
  };
}

function SplashGuardTabs({
  initialRouteName,
  backBehavior,
  children,
  screenOptions,
  ...view
}: BottomTabNavigatorProps) {
  const { render, ...tabs } = useNavigationBuilder<
    TabNavigationState<ParamListBase>,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    BottomTabNavigationOptions,
    BottomTabNavigationEventMap
  >(SplashGuardRouter, { initialRouteName, backBehavior, children, screenOptions });
  return render(
    <BottomTabView
      {...view}
      state={tabs.state}
      navigation={tabs.navigation}
      descriptors={tabs.descriptors}
    />,
  );
}

export const createSplashGuardTabNavigator = createNavigatorFactory(SplashGuardTabs);
