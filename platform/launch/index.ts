// Hands the app's root component to the phone. The shell asks for it as "reactapp", Expo's own host as "main".
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { launchScreen } from '@/platform/launchScreen';
import type { Launch } from './types';

export const launch: Launch = Root => {
  launchScreen.keep();
  AppRegistry.registerComponent('reactapp', () => Root);
  registerRootComponent(Root);
};
