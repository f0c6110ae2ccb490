// Web implementation of the launch screen: the page's background, visible until the app renders over it.
import type { LaunchScreen } from './types';

const gradient = 'linear-gradient(203deg, #1173BC 13%, #1B409E) fixed';

const { style } = document.documentElement;

export const launchScreen: LaunchScreen = {
  keep() {
    style.background = gradient;
  },
  hide() {
    style.background = 'canvas';
  },
};
