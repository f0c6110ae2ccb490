// biome-ignore lint/correctness/useReactNativePlatformComponents: only Android has these, and only there the app asks
import { type Permission, PermissionsAndroid } from 'react-native';
import type { RuntimePermissions } from './types';

export const permissions: RuntimePermissions = {
  check: name => PermissionsAndroid.check(name as Permission),
  request: async name =>
    (await PermissionsAndroid.request(name as Permission)) === PermissionsAndroid.RESULTS.GRANTED,
};
