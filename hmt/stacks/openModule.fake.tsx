// Test setup: renders a module screen for a person of the demo church, signed in to the real service.
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { render, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { appAuthSelectors } from '@/hmt/core/auth/appAuth';
import type { HostValues, ModuleInstance } from '@/hmt/core/host/contexts';
import { HMTModuleProvider } from '@/hmt/core/host/HMTModuleProvider';
import { connectModuleServer, type ModuleServer } from '@/hmt/core/moduleServer.fake';
import { getDefaultStore } from '@/hmt/core/store/defaultStore';
import { resetAppState } from '@/hmt/core/store/reset';
import type { ModuleStore } from '@/hmt/core/store/state';
import { ModuleShell } from '@/hmt/kit/shell/ModuleShell';
import { fakeNetwork } from '@/platform/network/index.fake';
import { ModuleServices } from './ModuleServices';

interface Options {
  /** The full name of a person in the church; without it, a visitor. */
  as?: string;
  church?: string;
  /** The params of the screen's route. */
  params?: object;
  /** Other screens that it opens, by route name. */
  screens?: Record<string, ComponentType>;
  /** Changes what the host gives the module. */
  host?: Partial<HostValues>;
  /** Runs before the module signs in, to change the service's data. */
  prepare?: (server: ModuleServer) => unknown;
  now?: Date;
}

interface OpenedModule {
  server: ModuleServer;
  store: ModuleStore;
  host: HostValues;
}

const Stack = createStackNavigator();

const shell: ModuleInstance = { isBackEnabled: true, moduleName: 'Module', renderProfileButton: () => null };

/** Resolves when the sign-in has ended. A stack, such as `Groups`, is opened like a screen. */
export async function openModule(Screen: ComponentType, options: Options = {}): Promise<OpenedModule> {
  const { as, church, params, screens = {}, prepare, now } = options;
  fakeNetwork.reset();
  const server = connectModuleServer(now);
  await prepare?.(server);
  const member = as === undefined ? server.hostOfVisitor(church) : await server.hostOfMember(as, church);
  const host = { ...member, ...options.host };
  const store = getDefaultStore();
  store.dispatch(resetAppState());
  render(
    <NavigationContainer>
      <HMTModuleProvider {...host} services={<ModuleServices />} theme={{ isDarkMode: false }}>
        <ModuleShell {...shell} ignoreAuthFailure ignoreLoadingState>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen component={Screen} initialParams={params} name="Screen" />
            {Object.entries(screens).map(([name, Other]) => (
              <Stack.Screen component={Other} key={name} name={name} />
            ))}
          </Stack.Navigator>
        </ModuleShell>
      </HMTModuleProvider>
    </NavigationContainer>,
  );
  await waitFor(() => {
    const status = appAuthSelectors.get('status')(store.getState());
    expect(['SUCCESS', 'FAILURE']).toContain(status);
  });
  return { server, store, host };
}
