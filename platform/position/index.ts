import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { withTimeout } from '@/lib/async/withTimeout';
import type { Position, PositionFinder, PositionOptions } from './types';

async function find({ enableHighAccuracy, maximumAge }: PositionOptions): Promise<Position> {
  const known = await getLastKnownPositionAsync({ maxAge: maximumAge });
  if (known) return known;
  return getCurrentPositionAsync({
    accuracy: enableHighAccuracy ? Accuracy.High : Accuracy.Balanced,
    mayShowUserSettingsDialog: false,
  });
}

export const position: PositionFinder = {
  permission: async () => (await getForegroundPermissionsAsync()).status,
  askForPermission: async () => (await requestForegroundPermissionsAsync()).status,
  current(onSuccess, onError, options) {
    withTimeout(find(options), options.timeout, 'The position was not found in time').then(
      onSuccess,
      onError,
    );
  },
};
