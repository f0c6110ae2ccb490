// Options of the bottom tab bar, in the church's colors.
import type { BottomTabBarButtonProps, BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { Dimensions, StyleSheet } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import type { NavigationSettings } from '@/app/design/church/bars';
import { Icon } from '@/app/design/icons/Icon';
import { Fonts } from '@/app/design/tokens/fonts';
import { getTestIDForTab } from '@/app/navigation/openContent';
import { isTabBarVisible, type StateRoute } from '@/app/navigation/routePath';
import type { NavigationRoute } from '@/app/navigation/tabs';
import { DeviceUtil } from '@/platform/device';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

/** The library's own is a link in a browser, to an address that this app doesn't have. */
const TabButton = (tab: BottomTabBarButtonProps) => (
  <TouchableOpacity
    accessibilityRole={tab.role === 'tab' ? 'tab' : 'button'}
    aria-label={tab['aria-label']}
    aria-selected={tab['aria-selected']}
    accessibilityLargeContentTitle={tab.accessibilityLargeContentTitle}
    accessibilityShowsLargeContentViewer
    activeOpacity={0.6}
    onPress={tab.onPress}
    style={tab.style}
  >
    {tab.children}
  </TouchableOpacity>
);

/** `adaptive`: on wide screens the labels are beside the icons. */
export const makeTabNavigatorOptions = (bars: NavigationSettings, adaptive = true) => ({
  backBehavior: 'none' as const,
  screenOptions: {
    headerShown: false,
    tabBarActiveTintColor: bars.tabBarActiveTintColor,
    tabBarInactiveTintColor: bars.tabBarInactiveTintColor,
    tabBarStyle: { backgroundColor: bars.tabBarBackgroundColor },
    tabBarButton: TabButton,
    tabBarIconStyle: styles.iconBox,
    tabBarHideOnKeyboard: DeviceUtil.os === 'android',
    ...(!adaptive && { tabBarLabelPosition: 'below-icon' }),
  } satisfies BottomTabNavigationOptions,
});

interface TabScreen {
  navigation: { getState(): { routes: StateRoute[] } };
  route: { key: string };
}

export const makeTabScreenOptions = ({ container }: NavigationRoute, index: number) => {
  const testID = getTestIDForTab({ container, key: container.uuid, routeName: container.uuid }, index);
  // React Navigation asks for the options on each navigation, and re-renders the tabs whose values are new.
  const options: BottomTabNavigationOptions = {
    tabBarLabel: ({ color }) => (
      <Text
        numberOfLines={1}
        maxFontSizeMultiplier={mostGrowth}
        testID={testID || undefined}
        style={[styles.label, { color }]}
      >
        {container.name}
      </Text>
    ),
    tabBarAccessibilityLabel: container.name ?? undefined,
    tabBarIcon: ({ color, focused }) => (
      <Icon name={container.icon ?? undefined} filled={focused} style={[styles.icon, { color }]} />
    ),
  };
  return ({ navigation, route }: TabScreen): BottomTabNavigationOptions => {
    const tab = navigation.getState().routes.find(({ key }) => key === route.key);
    return isTabBarVisible(tab) === false ? { ...options, tabBarStyle: styles.hidden } : options;
  };
};

/** The bar keeps its height, however large texts are. */
const mostGrowth = 1.15;

const isWide = Dimensions.get('window').width >= 700;

const styles = StyleSheet.create({
  label: {
    flexShrink: 0,
    marginHorizontal: 2,
    marginBottom: 1.5,
    fontSize: featureFlags.APP_UI_REFRESH() ? Fonts.size.smallest : Fonts.size.tiny,
    textAlign: 'center',
    ...(DeviceUtil.os === 'ios' && isWide && { marginLeft: 15 }),
  },
  iconBox: { height: 25 },
  icon: { paddingBottom: 0 },
  hidden: { display: 'none' },
});
