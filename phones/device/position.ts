// Where the phone is. At first its owner doesn't tell the app.
import type { Any, Subject } from '@/phones/types';

declare module '@/phones/types' {
  interface Controls {
    /** From now on the app may know that the phone is there. */
    locate(latitude: number, longitude: number): void;
  }
}

export const position: Subject = () => {
  let place: Any;
  const answer = (status: string) => ({
    status: place ? 'granted' : status,
    granted: place !== undefined,
    canAskAgain: true,
    expires: 'never',
  });
  const find = async () => {
    if (!place) throw new Error('Not authorized to use location services');
    return place;
  };
  return {
    controls: {
      locate(latitude, longitude) {
        const coords = {
          latitude,
          longitude,
          accuracy: 10,
          altitude: 0,
          altitudeAccuracy: 10,
          heading: 0,
          speed: 0,
        };
        place = { coords, timestamp: Date.now() };
      },
    },
    expo: {
      ExpoLocation: {
        hasServicesEnabledAsync: async () => true,
        getForegroundPermissionsAsync: async () => answer('undetermined'),
        requestForegroundPermissionsAsync: async () => answer('denied'),
        getLastKnownPositionAsync: find,
        getCurrentPositionAsync: find,
      },
    },
  };
};
