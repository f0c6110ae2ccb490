// What the operating system tells about itself, and settings such as dark mode.

import { randomUUID } from 'node:crypto';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { AnyFunction, Subject } from '@/phones/types';
import { model, screen } from '@/phones/views/screen';

/**
 * Answers the questions that React Native and Expo ask about the phone as the app starts:
 * platform, versions, screen, language and folders. Most answers are fixed when the subject is
 * created; the settings are the part that the app can change. React Native's and Expo's version
 * numbers come from the installed packages, which this `require` loads. The cache and document
 * folders are the ones that the download module gives as plain paths, here written as file
 * addresses.
 */
const require = createRequire(__filename);

/**
 * Expects three plain numbers: "0.76.3" gives major 0, minor 76 and patch 3.
 */
function readVersion(name: string) {
  const [major, minor, patch] = require(`${name}/package.json`).version.split('.').map(Number);
  return { major, minor, patch };
}

/**
 * Pixels per point. The orientation subject has the same constant for the sizes it sends after a
 * turn, so the two must change together, as must densityDpi below, which is 160 * 3 = 480.
 */
const scale = 3;

export const system: Subject = ({ os, folder, tell, restart }) => {
  const isAndroid = os === 'android';
  const version = { ...readVersion('react-native'), prerelease: null };
  const { fontScale, insets, locale } = model;
  // A copy of the size at creation. A later turn changes `screen` itself and leaves this as it
  // was.
  const points = { ...screen, scale, fontScale };
  const pixels = {
    width: screen.width * scale,
    height: screen.height * scale,
    scale,
    fontScale,
    densityDpi: 480,
  };
  // Held in memory alone, so it starts empty whenever the subject is created.
  const settings: Record<string, unknown> = {};
  return {
    reactNative: {
      PlatformConstants: {
        // The two platforms expect different fields, so a new one belongs in the branch of the
        // platform that reads it.
        getConstants: () =>
          isAndroid
            ? {
                isTesting: false,
                reactNativeVersion: version,
                Version: 35,
                Release: '15',
                Serial: 'unknown',
                Fingerprint: 'google/shiba/shiba:15',
                Model: 'Pixel 8',
                Manufacturer: 'Google',
                Brand: 'google',
                uiMode: 'normal',
              }
            : {
                isTesting: false,
                reactNativeVersion: version,
                forceTouchAvailable: false,
                osVersion: '18.2',
                systemName: 'iOS',
                interfaceIdiom: 'phone',
                isMacCatalyst: false,
              },
        ...(isAndroid && { getAndroidID: () => 'a1b2c3d4e5f60718' }),
      },
      DeviceInfo: {
        getConstants: () => ({
          Dimensions: isAndroid
            ? { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels }
            : { window: points, screen: points },
          isEdgeToEdge: true,
        }),
      },
      SourceCode: {
        getConstants: () => ({
          scriptURL: isAndroid ? 'assets://index.android.bundle' : 'file:///Nave.app/main.jsbundle',
        }),
      },
      I18nManager: {
        // The native projects keep the layout left to right in every language.
        getConstants: () => ({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: locale }),
      },
      AppState: {
        getConstants: () => ({ initialAppState: 'active' }),
        getCurrentAppState: (receive: AnyFunction) => receive({ app_state: 'active' }),
      },
      SettingsManager: {
        getConstants: () => ({ settings }),
        // Merges into the object that getConstants hands out; keys that aren't named keep their
        // values.
        setValues: (values: object) => void Object.assign(settings, values),
      },
      RNCSafeAreaContext: {
        // Spreads `screen` at the call, so the frame has the size of that moment, unlike the
        // Dimensions above.
        getConstants: () => ({
          initialWindowMetrics: {
            insets,
            frame: { x: 0, y: 0, ...screen },
          },
        }),
      },
      ...(isAndroid && {
        SoundManager: { playTouchSound() {} },
        DeviceEventManager: { invokeDefaultBackPressHandler: () => tell('leaves the app') },
      }),
    },
    expo: {
      CoreModule: {
        uuidv4: () => randomUUID(),
        expoModulesCoreVersion: {
          version: require('expo-modules-core/package.json').version,
          ...readVersion('expo-modules-core'),
        },
        cacheDir: pathToFileURL(join(folder, 'cache')).href,
        documentsDir: pathToFileURL(join(folder, 'files')).href,
        isRunningOnQuest: false,
        // Hands over to the phone's own restart, and the promise settles with its outcome.
        reloadAppAsync: async () => restart(),
      },
    },
  };
};
