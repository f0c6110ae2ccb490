import * as Application from 'expo-application';
import Constants from 'expo-constants';
import * as ExpoDevice from 'expo-device';
import { Platform } from 'react-native';
import type { Device, DeviceFacts } from './types';

export const DeviceUtil: Device = {
  name: ExpoDevice.deviceName ?? '',
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  osVersion: Number.parseInt(String(Platform.Version), 10),
  systemVersion: ExpoDevice.osVersion ?? String(Platform.Version),
  isPad: Platform.OS === 'ios' && Platform.isPad,
};

export const deviceFacts: DeviceFacts = {
  manufacturer: async () => ExpoDevice.manufacturer ?? '',
  brand: async () => ExpoDevice.brand ?? '',
  model: async () => ExpoDevice.modelName ?? '',
  // Only an iPhone has an id for its model; on Android the name of its design is as exact.
  modelId: async () => ExpoDevice.modelId ?? ExpoDevice.designName ?? '',
  uniqueId: async () =>
    Platform.OS === 'ios' ? ((await Application.getIosIdForVendorAsync()) ?? '') : Application.getAndroidId(),
  systemVersion: async () => DeviceUtil.systemVersion,
  applicationName: async () => Application.applicationName ?? '',
  applicationId: async () => Application.applicationId ?? '',
  applicationVersion: async () =>
    [Application.nativeApplicationVersion, Application.nativeBuildVersion].filter(Boolean).join('.'),
  userAgent: async () => (await Constants.getWebViewUserAgentAsync()) ?? '',
};
