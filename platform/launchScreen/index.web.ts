// In a browser: the page's own ground, which shows as long as nothing is drawn over it.
import { setStatusBar } from '../appearance';
import type { LaunchScreen } from './types';

const topColor = '#1173BC';
const gradient = `linear-gradient(203deg, ${topColor} 13%, #1B409E) fixed`;

const { style } = document.documentElement;

export const launchScreen: LaunchScreen = {
  keep() {
    style.background = gradient;
    setStatusBar({ color: topColor, style: 'light' });
  },
  hide() {
    style.background = 'canvas';
  },
};
