// Which device this is, and which app it runs.
import { expo as app } from '@/app.json';
import type { Subject } from '@/phones/types';
import { model } from '@/phones/views/screen';

const installed = Date.UTC(2026, 0, 5);

export const identity: Subject = ({ os }) => {
  const isAndroid = os === 'android';
  return {
    expo: {
      ExponentConstants: {
        getWebViewUserAgentAsync: async () =>
          isAndroid
            ? 'Mozilla/5.0 (Linux; Android 15; Pixel 8)'
            : 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_2 like Mac OS X)',
        appOwnership: null,
        executionEnvironment: 'bare',
        manifest: JSON.stringify(app),
        statusBarHeight: model.insets.top,
        systemFonts: [],
        debugMode: false,
        deviceName: isAndroid ? 'Pixel 8' : 'iPhone',
        sessionId: 'session',
        platform: { [os]: {} },
      },
      ExpoApplication: {
        applicationName: app.name,
        applicationId: isAndroid ? app.android.package : app.ios.bundleIdentifier,
        nativeApplicationVersion: app.version,
        nativeBuildVersion: '1',
        getInstallationTimeAsync: async () => installed,
        ...(isAndroid
          ? {
              androidId: 'a1b2c3d4e5f60718',
              getLastUpdateTimeAsync: async () => installed,
              getInstallReferrerAsync: async () => 'utm_source=google-play&utm_medium=organic',
            }
          : { getIosIdForVendorAsync: async () => 'E621E1F8-C36C-495A-93FC-0C247A3E6E5F' }),
      },
      ExpoDevice: {
        isDevice: true,
        deviceYearClass: 2023,
        deviceType: 1,
        totalMemory: 8 * 1024 ** 3,
        supportedCpuArchitectures: ['arm64'],
        osBuildId: 'AP4A',
        osInternalBuildId: 'AP4A',
        ...(isAndroid
          ? {
              brand: 'google',
              manufacturer: 'Google',
              modelName: 'Pixel 8',
              designName: 'shiba',
              productName: 'shiba',
              osName: 'Android',
              osVersion: '15',
              osBuildFingerprint: 'google/shiba/shiba:15',
              platformApiLevel: 35,
              deviceName: 'Pixel 8',
            }
          : {
              brand: 'Apple',
              manufacturer: 'Apple',
              modelId: 'iPhone16,1',
              modelName: 'iPhone 15 Pro',
              osName: 'iOS',
              osVersion: '18.2',
              deviceName: 'iPhone',
            }),
      },
      ExpoUpdates: {
        isEnabled: false,
        isEmbeddedLaunch: true,
        isUsingEmbeddedAssets: true,
        isEmergencyLaunch: false,
        emergencyLaunchReason: null,
        channel: '',
        runtimeVersion: app.version,
        checkAutomatically: 'NEVER',
        shouldDeferToNativeForAPIMethodAvailabilityInDevelopment: false,
        initialContext: {
          isStartupProcedureRunning: false,
          isUpdateAvailable: false,
          isUpdatePending: false,
          isChecking: false,
          isDownloading: false,
          isRestarting: false,
          restartCount: 0,
          sequenceNumber: 0,
          downloadProgress: 0,
        },
      },
    },
  };
};
