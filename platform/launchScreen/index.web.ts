// Web implementation of the launch screen: the page's background, visible until the app renders over it.
import type { LaunchScreen } from './types';

export const launchScreen: LaunchScreen = {
  // The page starts with it.
  keep: () => {},
  hide() {
    document.documentElement.dataset.started = '';
  },
};
