// Which way up the phone is held, and what the app allows its screen.
import type { Subject } from '@/phones/types';
import { model, screen } from '@/phones/views/screen';

/** The package's `OrientationLock`, as far as it matters which way the screen is. */
const isPortraitLock = (lock: number) => lock >= 2 && lock <= 4;
const isLandscapeLock = (lock: number) => lock >= 5 && lock <= 7;

declare module '@/phones/types' {
  interface Controls {
    /** The screen follows the phone unless the app has locked it. */
    turn(isLandscape: boolean): void;
  }
}

const scale = 3;

export const orientation: Subject = ({ os, emit, emitExpo, tell }) => {
  let lock = 0;
  let isHeldLandscape = false;
  const isLandscape = () => screen.width > screen.height;
  /** The package's `Orientation`: upright, or turned to the left on Android and to the right on iOS. */
  const readOrientation = () => (isLandscape() ? (os === 'android' ? 4 : 3) : 1);

  function follow(): void {
    const shouldBeLandscape = isLandscapeLock(lock) || (isHeldLandscape && !isPortraitLock(lock));
    if (shouldBeLandscape === isLandscape()) return;
    Object.assign(screen, { width: screen.height, height: screen.width });
    tell(`turns the screen to ${shouldBeLandscape ? 'landscape' : 'portrait'}`);
    const { width, height } = screen;
    const points = { width, height, scale, fontScale: model.fontScale };
    const pixels = { ...points, width: width * scale, height: height * scale, densityDpi: 160 * scale };
    emit(
      'didUpdateDimensions',
      os === 'android'
        ? { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels }
        : { window: points, screen: points },
    );
    // On Android, the package follows React Native's event.
    if (os === 'ios')
      emitExpo('ExpoScreenOrientation', 'expoDidUpdateDimensions', {
        orientationLock: lock,
        orientationInfo: { orientation: readOrientation() },
      });
  }

  return {
    controls: {
      turn(isLandscape) {
        isHeldLandscape = isLandscape;
        follow();
      },
    },
    expo: {
      ExpoScreenOrientation: {
        async lockAsync(next: number) {
          lock = next;
          follow();
        },
        getOrientationAsync: async () => readOrientation(),
        getOrientationLockAsync: async () => lock,
        supportsOrientationLockAsync: async () => true,
      },
    },
  };
};
