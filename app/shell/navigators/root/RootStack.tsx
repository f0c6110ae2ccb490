// The root stack navigator. Its initial route depends on the church's load status.
import { createStackNavigator } from '@react-navigation/stack';
import { featureFlags } from '@/app/core/config/flags';
import { useAppSelector } from '@/app/core/store/hooks';
import { useRegistered } from '@/app/core/store/registered';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { combineOptions, makeStackScreenOptions } from '@/app/navigation/headers/headerOptions';
import { getNavigationSettings } from '@/app/navigation/navigation';
import { stackScreenLayout } from '@/app/navigation/stackScreenLayout';
import { screenOf } from '@/app/shell/navigators/screenOf';
import { LazyTabs } from '@/app/shell/navigators/tabs/lazyTabs';
import { getInitialRootRoute } from './tree';

const Stack = createStackNavigator();

export function RootStack() {
  const bars = useAppSelector(getNavigationSettings);
  const initialRouteName = useAppSelector(getInitialRootRoute);
  const theme = useTheme();
  const { modals } = useRegistered();
  return (
    <Stack.Navigator
      screenLayout={stackScreenLayout}
      initialRouteName={initialRouteName}
      screenOptions={combineOptions(makeStackScreenOptions(bars), {
        headerShown: false,
        presentation: 'transparentModal',
        cardStyle: { backgroundColor: Colors.TRANSPARENT },
        ...(featureFlags.CENTER_NAV_HEADERS() && { headerTitleAlign: 'center' }),
      })}
    >
      <Stack.Screen name="Tabs" component={LazyTabs} options={{ animation: 'none' }} />
      {Object.entries(modals).map(([name, modal]) => (
        <Stack.Screen
          key={name}
          name={name}
          {...screenOf('screen' in modal ? modal : { screen: modal }, { theme, bars })}
        />
      ))}
    </Stack.Navigator>
  );
}
