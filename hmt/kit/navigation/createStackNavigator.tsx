// Builds the stack of one of the module's areas from a list of its screens.
import {
  NavigationContext,
  type NavigationHelpers,
  type NavigationProp,
  NavigationRouteContext,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import {
  createStackNavigator as createLibraryStack,
  type StackNavigationOptions,
  TransitionPresets,
} from '@react-navigation/stack';
import {
  type ComponentType,
  type ReactElement,
  type ReactNode,
  useContext,
  useEffect,
  useMemo,
  useState,
} from 'react';
import { useTheme } from '@/hmt/core/host/theme';
import { Box } from '@/hmt/kit/primitives/Box';
import { isIos } from '@/hmt/kit/style/platform';
import { runtime } from '@/platform/runtime';
import { ScreenFocus } from '@/platform/ui/focus';
import type { LazyScreen } from './lazyScreen';
import type { CommonParams, RouteTuple } from './routes';

/** A browser only animates what names its animation. */
const pushedCard = (): StackNavigationOptions =>
  isIos()
    ? { ...TransitionPresets.SlideFromRightIOS, animation: 'slide_from_right' }
    : { ...TransitionPresets.FadeFromBottomAndroid, animation: 'fade_from_bottom' };

const modalCard: StackNavigationOptions = {
  ...TransitionPresets.ModalSlideFromBottomIOS,
  animation: 'slide_from_bottom',
};

/**
 * A screen of the host's navigator. The params that it is opened with reach every screen of the stack. `Footer` stays
 * below all screens, modal ones too, and can navigate in the stack.
 */
export function createStackNavigator(routes: readonly RouteTuple[], Footer?: ComponentType): ComponentType {
  const Stack = createLibraryStack<ParamListBase>();
  const layout = (props: StackLayoutProps) => <StackLayout {...props} Footer={Footer} />;
  return () => <ModuleStack Stack={Stack} layout={layout} routes={routes} />;
}

interface StackProps {
  Stack: ReturnType<typeof createLibraryStack<ParamListBase>>;
  layout: (props: StackLayoutProps) => ReactElement;
  routes: readonly AnyRoute[];
}

function ModuleStack({ Stack, layout, routes }: StackProps) {
  usePreload(routes);
  const parentParams = useContext(NavigationRouteContext)?.params;
  const { background } = useTheme().colors;
  const screenOptions = useMemo(
    () => ({ headerShown: false, ...pushedCard(), cardStyle: { backgroundColor: background } }),
    [background],
  );
  return (
    <Stack.Navigator layout={layout} screenLayout={screenLayout} screenOptions={screenOptions}>
      {routes.map(([name, Screen, params, options]) => (
        <Stack.Screen
          key={name}
          name={name}
          component={Screen}
          initialParams={{ ...parentParams, ...params }}
          options={params?.isModal ? { ...modalCard, ...options } : options}
        />
      ))}
    </Stack.Navigator>
  );
}

/** Loads the lazy-loaded screens as soon as the first one is there. */
function usePreload(routes: readonly AnyRoute[]) {
  useEffect(() => {
    void runtime.afterInteractions().then(() => {
      for (const [, Screen] of routes) if ('preload' in Screen) void (Screen as LazyScreen).preload();
    });
  }, [routes]);
}

type AnyRoute = [
  name: string,
  // biome-ignore lint/suspicious/noExplicitAny: a screen may take its navigation props or none.
  screen: ComponentType<any>,
  params?: CommonParams,
  options?: StackNavigationOptions,
];

interface ScreenLayoutProps {
  route: { key: string; name: string };
  navigation: { getState(): { routes: { key: string }[] } };
  children: ReactNode;
}

const screenLayout = (props: ScreenLayoutProps) => <ScreenLayout {...props} />;

/** A pushed screen takes the keyboard focus, and gives it back when it is left. */
function ScreenLayout({ route, navigation, children }: ScreenLayoutProps) {
  const [isPushed] = useState(() => navigation.getState().routes[0]?.key !== route.key);
  return (
    <Box flex testID={route.name}>
      {isPushed ? <ScreenFocus>{children}</ScreenFocus> : children}
    </Box>
  );
}

interface StackLayoutProps {
  navigation: NavigationHelpers<ParamListBase>;
  children: ReactNode;
}

function StackLayout({ navigation, Footer, children }: StackLayoutProps & { Footer?: ComponentType }) {
  const host = useContext(NavigationContext);
  // Outside the stack's screens there would only be the host's navigation.
  const ofStack = useMemo(
    () => ({ ...host, ...navigation }) as NavigationProp<ParamListBase>,
    [host, navigation],
  );
  return (
    <PopOnTabPress navigation={navigation}>
      {Footer ? (
        <>
          <Box flex>{children}</Box>
          <NavigationContext value={ofStack}>
            <Footer />
          </NavigationContext>
        </>
      ) : (
        children
      )}
    </PopOnTabPress>
  );
}

interface TabNavigation {
  getParent(): TabNavigation | undefined;
  getState(): { type: string };
  addListener(event: 'tabPress', listener: (event: { defaultPrevented: boolean }) => void): () => void;
}

/** Another press on the tab around the stack returns to the stack's first screen. */
function PopOnTabPress({ navigation, children }: StackLayoutProps) {
  useEffect(() => {
    let tab: TabNavigation | undefined = navigation.getParent();
    while (tab && tab.getState().type !== 'tab') tab = tab.getParent();
    return tab?.addListener('tabPress', event => {
      const wasFocused = navigation.isFocused();
      // By then every listener has run, and one may have prevented it.
      requestAnimationFrame(() => {
        const { key, index } = navigation.getState();
        if (!wasFocused || event.defaultPrevented || index === 0) return;
        navigation.dispatch({ ...StackActions.popToTop(), target: key });
      });
    });
  }, [navigation]);
  return children;
}
