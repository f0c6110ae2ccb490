import {
  addOrientationChangeListener,
  lockAsync,
  OrientationLock,
  Orientation as ScreenOrientation,
  unlockAsync,
} from 'expo-screen-orientation';
import type { Orientation } from './types';

const landscapes = [ScreenOrientation.LANDSCAPE_LEFT, ScreenOrientation.LANDSCAPE_RIGHT];

export const orientation: Orientation = {
  lockPortrait: () => lockAsync(OrientationLock.PORTRAIT_UP),
  lockLandscape: () => lockAsync(OrientationLock.LANDSCAPE),
  unlock: unlockAsync,
  subscribe(listener) {
    const subscription = addOrientationChangeListener(({ orientationInfo }) =>
      listener(landscapes.includes(orientationInfo.orientation) ? 'LANDSCAPE' : 'PORTRAIT'),
    );
    return () => subscription.remove();
  },
};
