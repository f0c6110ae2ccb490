// Registers the root component: as "reactapp" for the native shell, and as "main" for Expo's host.
import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { AppRegistry } from 'react-native';
import { launchScreen } from '@/platform/launchScreen';
import type { Launch, LaunchProps } from './types';
import { youtubeApikey } from './youtubeApikey';

export const launch: Launch = Root => {
  launchScreen.keep();
  // biome-ignore lint/correctness/noComponentHookFactories: called once, at start-up
  const App = (props: LaunchProps) => createElement(Root, { youtubeApikey, ...props });
  AppRegistry.registerComponent('reactapp', () => App);
  registerRootComponent(App);
};
