// A tab's stack navigator: its content, and the other screens that can be pushed onto it.

import { CommonActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { type ReactNode, useEffect } from 'react';
import { featureFlags } from '@/app/core/config/flags';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { useRegistered } from '@/app/core/store/registered';
import { Covered } from '@/app/design/basics/Covered';
import { useTheme } from '@/app/design/theme/useTheme';
import { flexStyles } from '@/app/design/tokens/flexStyles';
import type { ContainerScreens } from '@/app/navigation/containerProps';
import { combineOptions, makeStackScreenOptions } from '@/app/navigation/headers/headerOptions';
import { HMTContainers } from '@/app/navigation/names';
import { getNavigationSettings, hideMiniPlayerTab, showMiniPlayerTab } from '@/app/navigation/navigation';
import { type ContentParams, getTestIDForTab } from '@/app/navigation/openContent';
import { stackScreenLayout } from '@/app/navigation/stackScreenLayout';
import { tabStackTransition } from '@/app/navigation/tabStackTransition';
import type { NavigationRoute } from '@/app/navigation/tabs';
import { useDarkModeAnalytics } from '@/app/settings/darkMode/useDarkModeAnalytics';
import { LayersOver } from '@/app/shell/navigators/root/Layers';
import { screenOf } from '@/app/shell/navigators/screenOf';
import { makeContainerScreenOptions } from './containerOptions';
import { TabRoot } from './TabRoot';

export interface TabParams {
  index: number;
  route: NavigationRoute;
  /** The screens that a deep link opens in this tab. */
  state?: object;
}

const Stack = createStackNavigator();

/** Screens are told apart by this where they are to be opened once. */
const idOf = ({ params }: { params?: object }) => (params as { openKey?: string } | undefined)?.openKey;

/** The church-management module renders its own headers. */
const hasOwnHeader = (type: string, containers: ContainerScreens) =>
  HMTContainers.some(known => known === type && containers[known]);

/** Every tab press passes the tab's params on again, so a `state` left in them would replay the link. */
function useClearLinkedState(state: TabParams['state']) {
  const navigation = useNavigation();
  useEffect(() => {
    if (state) navigation.dispatch(CommonActions.setParams({ state: undefined }));
  }, [navigation, state]);
}

export function TabStack({ route: { params } }: { route: { params?: object } }) {
  const { index, route, state } = params as TabParams;
  useClearLinkedState(state);
  useDarkModeAnalytics();
  const dispatch = useAppDispatch();
  const bars = useAppSelector(getNavigationSettings);
  const { screens, containers } = useRegistered();
  const theme = useTheme();

  const hidePlayers = () => dispatch(hideMiniPlayerTab());
  const showPlayers = () => dispatch(showMiniPlayerTab());
  const followsPlayers = featureFlags.VIDEO_PLAYER();
  const card = { cardStyle: { backgroundColor: theme.themeColors.background.default } };

  return (
    <WhileInFront>
      <Stack.Navigator
        screenLayout={stackScreenLayout}
        screenOptions={combineOptions(
          makeStackScreenOptions(bars),
          featureFlags.DARK_MODE() ? card : {},
          tabStackTransition,
        )}
      >
        <Stack.Screen
          name={route.routeName}
          component={TabRoot}
          getId={idOf}
          options={combineOptions(makeContainerScreenOptions(index, bars), ({ route: { params } }) => ({
            headerShown: !hasOwnHeader((params as ContentParams).container.type, containers),
          }))}
          listeners={followsPlayers ? { focus: showPlayers, beforeRemove: hidePlayers } : {}}
          initialParams={{
            container: route.container,
            testID: getTestIDForTab(route, index) || undefined,
            analyticsDisabled: true,
          }}
        />
        {Object.entries(screens).map(([name, screen]) => {
          const { analyticsName, hasTabBar = false, hidesPlayers } = screen;
          return (
            <Stack.Screen
              key={name}
              name={name}
              getId={idOf}
              {...screenOf(screen, { theme, bars })}
              listeners={followsPlayers && hidesPlayers ? { focus: hidePlayers } : {}}
              initialParams={{ analyticsName, tabBarVisible: hasTabBar }}
            />
          );
        })}
      </Stack.Navigator>
      <LayersOver place="belowStack" />
    </WhileInFront>
  );
}

/** In a browser the other tabs lie behind the selected one, where the keyboard would still reach their rows. */
const WhileInFront = ({ children }: { children: ReactNode }) => (
  <Covered isCovered={!useIsFocused()} style={flexStyles.flex1}>
    {children}
  </Covered>
);
