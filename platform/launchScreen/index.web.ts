// In a browser: the page's own ground, which shows as long as nothing is drawn over it.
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
