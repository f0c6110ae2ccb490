// Surrounds a story with what the church-management module's components need: the theme, a store with an API in
// memory, the shell, and a stack whose one screen is the story.
import {
  DarkTheme,
  DefaultTheme,
  NavigationContainer,
  NavigationIndependentTree,
} from '@react-navigation/native';
import { createStackNavigator as createHostStack } from '@react-navigation/stack';
import {
  type ComponentType,
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useMemo,
  useState,
} from 'react';
import { useWindowDimensions, View } from 'react-native';
import { Settings } from '@/app/design/church/settings';
import { useTheme } from '@/app/design/theme/useTheme';
import { getHMTTheme } from '@/app/shell/navigators/module/getHMTTheme';
import { HeaderProfileButton } from '@/app/shell/navigators/tabs/HeaderProfileButton';
import { action } from '@/catalogue/engine/action';
import { type ApiRequestConfig, type ApiResult, type ModuleApi, RequestError } from '@/hmt/core/api/types';
import { AppConfig } from '@/hmt/core/host/AppConfig';
import { HMTModuleProvider } from '@/hmt/core/host/HMTModuleProvider';
import { type AreaReducers, createModuleStore } from '@/hmt/core/store/createModuleStore';
import { ModuleStoreProvider } from '@/hmt/core/store/ModuleStoreProvider';
import type { ModuleState } from '@/hmt/core/store/state';
import { createStackNavigator } from '@/hmt/kit/navigation/createStackNavigator';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { ModuleShell } from '@/hmt/kit/shell/ModuleShell';
import { useNavigationSettings } from './withCatalogueTheme';

export interface ModuleFrameOptions {
  /** Answers the components' requests. Without it every request fails. */
  answer?: (request: ApiRequestConfig) => ApiResult | Promise<ApiResult>;
  /** What the module's store holds at first. */
  state?: Partial<ModuleState>;
  /** The slices of the areas that the components need. */
  areaReducers?: Partial<AreaReducers>;
  /** The story is a screen that was pushed, so its header has a back button. */
  isPushed?: boolean;
  /** The state of the module's sign-in decides whether the story shows. */
  isGated?: boolean;
}

const refuse = () => ({ error: new RequestError('This story has no answers') });

function createStoryApi(answer: NonNullable<ModuleFrameOptions['answer']>): ModuleApi {
  const send =
    (method: ApiRequestConfig['method']): ModuleApi['get'] =>
    async (config, rest) => {
      const request = typeof config === 'string' ? { url: config, ...rest } : config;
      return (await answer({ method, ...request })) as ApiResult<never>;
    };
  return {
    request: send('get') as ModuleApi['request'],
    get: send('get'),
    post: send('post'),
    put: send('put'),
    delete: send('delete'),
    authenticate: async () => ({}),
    signInStarted: () => {},
    signInEnded: () => {},
  };
}

const session = { orgKey: '', userKey: '', resets: 0, isRestored: true };

const host = {
  organization: { key: 'lighthouse', hmt: { tenantUrl: 'https://lighthouse.members.example' } },
  site: { domain: 'members.example', urlOf: (subdomain: string) => `/hmt/${subdomain}` },
  userKey: 'catalogue',
  isSignedIn: true,
  getAuthToken: () => '',
  navigateToSignIn: action('Sign in'),
  sendCrashReport: action('Crash report'),
  sendAnalyticsEvent: action('Analytics event'),
  watchForm: () => () => {},
};

const settings = new Settings();

declare module '@/hmt/kit/navigation/routes' {
  interface ModuleRoutes {
    Story: undefined;
  }
}

/** The navigators are created once, and show whatever is in here. */
const StoryContext = createContext<{ Story: ComponentType; shell: (screens: ReactNode) => ReactNode }>({
  Story: () => null,
  shell: screens => screens,
});

function StoryScreen() {
  const { Story } = useContext(StoryContext);
  return <Story />;
}

const StoryStack = createStackNavigator([['Story', StoryScreen]]);
const HostStack = createHostStack();
const HostScreen = () => useContext(StoryContext).shell(<StoryStack />);

const pushedState = { index: 1, routes: [{ name: 'Before' }, { name: 'Host' }] };

/** What a pushed story returns to. */
const ScreenBefore = () => (
  <Box center flex padding>
    <KitText align="center">You have left the story.</KitText>
  </Box>
);

interface Props extends ModuleFrameOptions {
  Story: ComponentType;
}

export function ModuleFrame({
  Story,
  answer = refuse,
  state,
  areaReducers,
  isPushed = false,
  isGated = false,
}: Props) {
  const appTheme = useTheme();
  const bars = useNavigationSettings();
  const window = useWindowDimensions();
  const theme = useMemo(() => getHMTTheme.resultFunc(settings, bars, appTheme), [bars, appTheme]);
  const [{ store }] = useState(() =>
    createModuleStore({
      areaReducers,
      apiFactory: () => createStoryApi(answer),
      preloadedState: { session, ...state },
    }),
  );
  useEffect(() => {
    AppConfig.sendAnalyticsEvent = action('Analytics event');
  }, []);

  const renderProfileButton = () => (
    <HeaderProfileButton
      avatar=""
      backgroundColor={bars.navBarBackgroundColor}
      badgeCount={0}
      onProfilePress={action('Profile')}
      onSettingsPress={action('Settings')}
      profileEnabled
      tintColor={bars.navBarTintColor}
    />
  );
  const shell = (screens: ReactNode) => (
    <ModuleShell
      ignoreAuthFailure={!isGated}
      ignoreLoadingState={!isGated}
      isBackEnabled={isPushed}
      moduleName="Groups"
      renderProfileButton={renderProfileButton}
    >
      {screens}
    </ModuleShell>
  );
  return (
    <View style={{ width: window.width, height: window.height }}>
      <HMTModuleProvider {...host} services={null} theme={theme}>
        <ModuleStoreProvider store={store}>
          <StoryContext value={{ Story, shell }}>
            <NavigationIndependentTree>
              <NavigationContainer
                initialState={isPushed ? pushedState : undefined}
                theme={theme.isDarkMode ? DarkTheme : DefaultTheme}
              >
                <HostStack.Navigator screenOptions={{ headerShown: false }}>
                  <HostStack.Screen name="Host" component={HostScreen} />
                  <HostStack.Screen name="Before" component={ScreenBefore} />
                </HostStack.Navigator>
              </NavigationContainer>
            </NavigationIndependentTree>
          </StoryContext>
        </ModuleStoreProvider>
      </HMTModuleProvider>
    </View>
  );
}
