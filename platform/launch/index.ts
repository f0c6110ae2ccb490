// Registers the root component: as "reactapp" for the native shell, and as "main" for Expo's host.
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { launchScreen } from '@/platform/launchScreen';
import type { Launch } from './types';

export const launch: Launch = Root => {
  launchScreen.keep();
  AppRegistry.registerComponent('reactapp', () => Root);
  registerRootComponent(Root);
};
