import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import type { Feature } from '@/app/core/store/feature';
import { backHeader } from '@/app/navigation/screenOptions';

declare module '@/app/navigation/routes' {
  interface Routes {
    SettingsScreen: undefined;
  }
}

const SettingsScreen = lazyScreen(async () => (await import('./SettingsScreen')).SettingsScreen);

export const settingsFeature: Feature = {
  screens: {
    SettingsScreen: { screen: SettingsScreen, options: backHeader('Settings'), hidesPlayers: true },
  },
  preload: { afterTabs: [SettingsScreen] },
};
