import type { LaunchScreen } from './types';

export const fakeLaunchScreen = {
  isShown: true,
  reset() {
    fakeLaunchScreen.isShown = true;
  },
};

export const launchScreen: LaunchScreen = {
  keep: () => {},
  hide() {
    fakeLaunchScreen.isShown = false;
  },
};
