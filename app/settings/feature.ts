import type { Feature } from '@/app/core/store/feature';
import { backHeader } from '@/app/navigation/screenOptions';
import { SettingsScreen } from './SettingsScreen';

declare module '@/app/navigation/routes' {
  interface Routes {
    SettingsScreen: undefined;
  }
}

export const settingsFeature: Feature = {
  screens: {
    SettingsScreen: { screen: SettingsScreen, options: backHeader('Settings'), hidesPlayers: true },
  },
};
