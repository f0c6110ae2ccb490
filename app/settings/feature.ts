/*
 * Registers the settings screens with the app: their routes, their containers, a layer over the
 * app and what to load ahead. The screens come in through dynamic imports, so their code loads
 * when needed, while the modal of the layer is imported directly.
 */
import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import type { Feature } from '@/app/core/store/feature';
import { DarkModeWhatsNewModal } from './darkMode/DarkModeWhatsNewModal';

declare module '@/app/navigation/routes' {
  interface Routes {
    /** Also the name of the first screen in it. */
    SettingsScreen: { hideHeader?: boolean } | undefined;
  }
  interface NestedRoutes {
    SettingsMain: undefined;
    DiagnosticsScreen: undefined;
    CloseProfile: undefined;
    TenantListScreen: undefined;
    CampusScreen: undefined;
  }
}

/**
 * One constant serves both the screen and the preload list, so what is loaded after the tabs is
 * the very component that the route shows.
 */
const SettingsNavigator = lazyScreen(async () => (await import('./SettingsNavigator')).SettingsNavigator);

export const settingsFeature = {
  screens: {
    SettingsScreen: { screen: SettingsNavigator, options: { headerShown: false }, hidesPlayers: true },
  },
  containers: {
    diagnostics: lazyScreen(async () => (await import('./diagnostics/Diagnostics')).Diagnostics),
    settings: lazyScreen(
      async () => (await import('./general/GeneralSettingsContainer')).GeneralSettingsContainer,
    ),
  },
  layers: { overApp: DarkModeWhatsNewModal },
  preload: { afterTabs: [SettingsNavigator] },
} satisfies Feature;
