import * as ExpoDevice from 'expo-device';
import { Platform } from 'react-native';
import type { Device } from './types';

export const DeviceUtil: Device = {
  name: ExpoDevice.deviceName ?? '',
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  osVersion: Number.parseInt(String(Platform.Version), 10),
  systemVersion: ExpoDevice.osVersion ?? String(Platform.Version),
  isPad: Platform.OS === 'ios' && Platform.isPad,
};
