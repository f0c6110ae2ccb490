// The settings inside a tab: a stack of their own, with the legal documents sliding up over it.
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { featureFlags } from '@/app/core/config/flags';
import { useAppSelector } from '@/app/core/store/hooks';
import { useTheme } from '@/app/design/theme/useTheme';
import { PrivacyPolicyModal, TermsAndConditionsModal } from '@/app/legal/legalModals';
import { CampusSelectorScreen } from '@/app/lifecycle/campus/CampusSelectorScreen';
import {
  combineOptions,
  type HeaderOptions,
  makeStackScreenOptions,
} from '@/app/navigation/headers/headerOptions';
import { membersOnly } from '@/app/navigation/membersOnly';
import { getNavigationSettings } from '@/app/navigation/navigation';
import type { ScreenNavigation } from '@/app/navigation/routes';
import { backHeader, closeHeader } from '@/app/navigation/screenOptions';
import { stackScreenLayout } from '@/app/navigation/stackScreenLayout';
import { tabStackTransition } from '@/app/navigation/tabStackTransition';
import { AddChurchButton } from './churches/AddChurchButton';
import { TenantListScreen } from './churches/TenantListScreen';
import { CloseProfile } from './closeProfile/CloseProfile';
import { Diagnostics } from './diagnostics/Diagnostics';
import { SettingsScreenContainer } from './screen/SettingsScreenContainer';

/**
 * Two stacks, one inside the other. The outer one holds the settings as a single screen, so a
 * legal document covers them together with the header that the inner stack draws.
 */
const Outer = createStackNavigator();
const Inner = createStackNavigator();

/**
 * Wrapped once, outside the components. Wrapping during a render would make a new component type
 * each time, and React would unmount the screen and lose its state.
 */
const MembersCloseProfile = membersOnly(CloseProfile) as ComponentType;

/**
 * The inner stack brings its own headers, so the outer header is switched off for "SettingsMain";
 * otherwise two would be stacked. The legal documents have no inner stack and get a header with a
 * close button here.
 */
export function SettingsNavigator() {
  const theme = useTheme();
  const bars = useAppSelector(getNavigationSettings);
  // A function, because the close button needs the `navigation` of the screen that it stands on,
  // while theme and bars are the same for both documents.
  const options: HeaderOptions = ({ navigation }) => closeHeader({ theme, bars, navigation });
  return (
    <Outer.Navigator
      screenLayout={stackScreenLayout}
      screenOptions={{ presentation: 'modal', animation: 'slide_from_bottom' }}
    >
      <Outer.Screen name="SettingsMain" component={SettingsMain} options={{ headerShown: false }} />
      <Outer.Screen name="TermsAndConditionsModal" component={TermsAndConditionsModal} options={options} />
      <Outer.Screen name="PrivacyPolicyModal" component={PrivacyPolicyModal} options={options} />
    </Outer.Navigator>
  );
}

/**
 * The pages between which the user moves inside the settings. Theme and bars are read again here,
 * since the navigator renders this component without props.
 */
function SettingsMain() {
  const theme = useTheme();
  const bars = useAppSelector(getNavigationSettings);
  // Builds the options in two steps: the title is fixed now, and the screen's navigation and route
  // come in when the navigator asks. `more` may itself be a function of the screen. For "Settings"
  // opened with `hideHeader: true`, it yields `headerShown: false`.
  const titled =
    (title: string, more: HeaderOptions = {}): HeaderOptions =>
    screen =>
      combineOptions(backHeader(title)({ theme, bars, navigation: screen.navigation }), more)(screen);
  const { background } = theme.themeColors;
  return (
    <Inner.Navigator
      screenLayout={stackScreenLayout}
      screenOptions={combineOptions(makeStackScreenOptions(bars), tabStackTransition, {
        cardStyle: { backgroundColor: background.default },
      })}
    >
      <Inner.Screen
        name="SettingsScreen"
        component={SettingsScreenContainer as ComponentType}
        options={titled('Settings', ({ route }) => ({ headerShown: !isHeaderHidden(route.params) }))}
      />
      <Inner.Screen name="DiagnosticsScreen" component={Diagnostics} options={titled('About this app')} />
      <Inner.Screen name="CloseProfile" component={MembersCloseProfile} options={titled('Delete Profile')} />
      <Inner.Screen
        name="TenantListScreen"
        component={TenantListScreen}
        options={titled('My church list', { headerRight: () => <AddChurchButton /> })}
      />
      <Inner.Screen name="CampusScreen" component={CampusScreen} options={titled('My Campus')} />
    </Inner.Navigator>
  );
}

/**
 * A screen opened without params has undefined here, which counts as not hidden, so the header
 * stays.
 */
const isHeaderHidden = (params?: { hideHeader?: boolean }) => !!params?.hideHeader;

/**
 * A component of its own, because a screen receives nothing but navigation props and the selector
 * needs more. Being defined at the top level, it keeps its identity between renders. With the flag
 * off, the selector gets no `navigation`.
 */
const CampusScreen = ({ navigation }: { navigation: ScreenNavigation }) => (
  <CampusSelectorScreen
    isFullScreen
    subtitleText="Please select your campus"
    navigation={featureFlags.DARK_MODE_PLS() ? navigation : undefined}
  />
);
