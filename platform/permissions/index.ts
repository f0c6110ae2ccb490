// biome-ignore lint/correctness/useReactNativePlatformComponents: only Android has these, and only there the app asks
import { type Permission, PermissionsAndroid } from 'react-native';
import type { PermissionAnswer, PermissionKind, RuntimePermissions, SystemPermissions } from './types';

export const permissions: RuntimePermissions = {
  check: name => PermissionsAndroid.check(name as Permission),
  request: async name =>
    (await PermissionsAndroid.request(name as Permission)) === PermissionsAndroid.RESULTS.GRANTED,
};

type Call = () => Promise<PermissionAnswer>;

/** The modules load when they are asked, since start-up code imports this file. */
const calls: Record<PermissionKind, { get: Call; ask: Call }> = {
  camera: {
    get: async () => (await import('expo-image-picker')).getCameraPermissionsAsync(),
    ask: async () => (await import('expo-image-picker')).requestCameraPermissionsAsync(),
  },
  cameraRoll: {
    // The system's photo picker runs outside the app, and needs no permission.
    get: async () => ({ granted: true, canAskAgain: true }),
    ask: async () => ({ granted: true, canAskAgain: true }),
  },
  calendar: {
    get: async () => (await import('expo-calendar')).getCalendarPermissions(),
    ask: async () => (await import('expo-calendar')).requestCalendarPermissions(),
  },
};

export const systemPermissions: SystemPermissions = {
  get: kind => calls[kind].get(),
  ask: kind => calls[kind].ask(),
};
