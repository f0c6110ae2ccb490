// Static preview of the app's tabs and headers, rendered from a list of tabs instead of the store.
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import {
  DarkTheme,
  DefaultTheme,
  NavigationContainer,
  NavigationIndependentTree,
} from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackButtonIcon, BackButtonType } from '@/app/design/buttons/BackButton';
import { BookmarkButtonLarge } from '@/app/design/buttons/BookmarkButtonLarge';
import type { NavigationSettings } from '@/app/design/church/bars';
import { useTheme } from '@/app/design/theme/useTheme';
import { Metrics } from '@/app/design/tokens/metrics';
import { ContainerHeaderTitle } from '@/app/navigation/headers/HeaderTitle';
import { combineOptions, makeStackScreenOptions } from '@/app/navigation/headers/headerOptions';
import { NavActionButton } from '@/app/navigation/headers/NavActionButton';
import type { NavigationRoute, ShownContainer } from '@/app/navigation/tabs';
import { HeaderProfileButton } from '@/app/shell/navigators/tabs/HeaderProfileButton';
import { makeTabNavigatorOptions, makeTabScreenOptions } from '@/app/shell/navigators/tabs/tabOptions';

const nothing = () => {};

interface PreviewParams {
  container: ShownContainer & { screenTitle?: string };
  isProfileEnabled?: boolean;
  topLevelRoutes?: NavigationRoute[];
  shouldShowBookmark?: boolean;
}

export const makePreviewHeaderOptions =
  (index: number, bars: NavigationSettings) =>
  ({ route }: { route: { params?: object } }): StackNavigationOptions => {
    const params = route.params as PreviewParams;
    const { container, isProfileEnabled = false, topLevelRoutes = [], shouldShowBookmark = false } = params;
    const { navBarTintColor: tintColor, navBarBackgroundColor: backgroundColor } = bars;
    const isTopLevel =
      !container.parent && topLevelRoutes.some(({ routeName }) => routeName === container.uuid);
    return {
      headerTitle: () => (
        <ContainerHeaderTitle
          routeName={container.screenTitle || container.name}
          isHome={isTopLevel && index === 0}
          bars={bars}
        />
      ),
      headerLeft: () =>
        isTopLevel ? null : (
          <BackButtonIcon type={BackButtonType.BACK} tintColor={tintColor} onPress={nothing} />
        ),
      headerRight: () => (
        <View style={styles.buttons}>
          {container.nav_action && (
            <NavActionButton action={container.nav_action} tintColor={tintColor} onPress={nothing} />
          )}
          {isTopLevel && (
            <HeaderProfileButton
              avatar=""
              badgeCount={0}
              profileEnabled={isProfileEnabled}
              tintColor={tintColor}
              backgroundColor={backgroundColor}
              onProfilePress={nothing}
              onSettingsPress={nothing}
            />
          )}
          {shouldShowBookmark && isProfileEnabled && <BookmarkButtonLarge onColor={tintColor} />}
        </View>
      ),
    };
  };

interface Props {
  routes: NavigationRoute[];
  /** Another screen, without a button in the bar. */
  hiddenRoute?: NavigationRoute;
  currentRouteName: string;
  navigationSettings: NavigationSettings;
  isProfileEnabled: boolean;
  /** Another one starts the preview afresh. */
  routeKey?: string;
  /** Shown in every tab. */
  children: ReactNode;
}

const Tabs = createBottomTabNavigator();
const Stack = createStackNavigator();

export function TabNavigatorPreview({
  routes,
  hiddenRoute,
  currentRouteName,
  navigationSettings: bars,
  isProfileEnabled,
  routeKey,
  children,
}: Props) {
  const { isDarkMode, themeColors } = useTheme();
  const { screenOptions, ...tabs } = makeTabNavigatorOptions(bars, false);
  const card = { cardStyle: { backgroundColor: themeColors.background.default } };

  const renderTab = (route: NavigationRoute, index: number) => (
    <Tabs.Screen
      key={route.key}
      name={route.routeName}
      options={index < 0 ? { tabBarItemStyle: styles.hidden } : makeTabScreenOptions(route, index)}
      listeners={{
        tabPress(event) {
          event.preventDefault();
          route.container.onTabPress?.();
        },
      }}
    >
      {() => (
        <Stack.Navigator screenOptions={combineOptions(makeStackScreenOptions(bars), card)}>
          <Stack.Screen
            name="Screen"
            options={makePreviewHeaderOptions(index, bars)}
            initialParams={
              { container: route.container, topLevelRoutes: routes, isProfileEnabled } satisfies PreviewParams
            }
          >
            {() => <ScrollView showsVerticalScrollIndicator={false}>{children}</ScrollView>}
          </Stack.Screen>
        </Stack.Navigator>
      )}
    </Tabs.Screen>
  );

  return (
    <NavigationIndependentTree>
      <NavigationContainer
        key={`${routeKey}/${isProfileEnabled}`}
        theme={isDarkMode ? DarkTheme : DefaultTheme}
        documentTitle={{ enabled: false }}
      >
        {(routes.length > 0 || hiddenRoute) && (
          <Tabs.Navigator
            {...tabs}
            initialRouteName={currentRouteName}
            screenOptions={{ ...screenOptions, tabBarItemStyle: { overflow: 'hidden' } }}
          >
            {hiddenRoute && renderTab(hiddenRoute, -1)}
            {routes.map(renderTab)}
          </Tabs.Navigator>
        )}
      </NavigationContainer>
    </NavigationIndependentTree>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center', height: Metrics.buttonSize },
  hidden: { display: 'none' },
});
