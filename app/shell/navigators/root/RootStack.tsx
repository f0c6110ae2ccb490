// The root stack navigator. Its initial route depends on the church's load status.
import { createStackNavigator } from '@react-navigation/stack';
import { featureFlags } from '@/app/core/config/flags';
import { useAppSelector } from '@/app/core/store/hooks';
import { type Registered, useRegistered } from '@/app/core/store/registered';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { combineOptions, makeStackScreenOptions } from '@/app/navigation/headers/headerOptions';
import { getNavigationSettings } from '@/app/navigation/navigation';
import { screenOf } from '@/app/shell/navigators/screenOf';
import { TabsScreen } from '@/app/shell/navigators/tabs/TabsScreen';
import { placeholderOptions, rootScreens } from './rootScreens';
import { getInitialRootRoute } from './tree';

const Stack = createStackNavigator();

export function RootStack() {
  const bars = useAppSelector(getNavigationSettings);
  const initialRouteName = useAppSelector(getInitialRootRoute);
  const theme = useTheme();
  const { modals } = useRegistered();
  const screens: Registered['modals'] = { ...modals, Tabs: TabsScreen };
  return (
    <Stack.Navigator
      initialRouteName={initialRouteName}
      screenOptions={combineOptions(makeStackScreenOptions(bars), {
        presentation: 'transparentModal',
        cardStyle: { backgroundColor: Colors.TRANSPARENT },
        ...(featureFlags.CENTER_NAV_HEADERS() && { headerTitleAlign: 'center' }),
      })}
    >
      {Object.keys({ ...rootScreens, ...screens }).map(name => {
        const screen = screens[name];
        const options = screen ? rootScreens[name] : placeholderOptions;
        return <Stack.Screen key={name} name={name} {...screenOf(screen, options, { theme, bars })} />;
      })}
    </Stack.Navigator>
  );
}
