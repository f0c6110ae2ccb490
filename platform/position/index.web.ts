// Web implementation of geolocation: the browser's position, or the one selected in the simulator, which also
// holds the permission.

import { locationPermission } from '@/platform/permissions/names';
import { phone } from '@/platform/simulated/phone';
import type { PositionFinder } from './types';

export const position: PositionFinder = {
  async permission() {
    const isAllowed = phone.state.permissions[locationPermission];
    if (isAllowed === undefined) return 'undetermined';
    return isAllowed ? 'granted' : 'denied';
  },
  askForPermission: async () => ((await phone.requestPermission(locationPermission)) ? 'granted' : 'denied'),
  current(onSuccess, onError, options) {
    const { place } = phone.state;
    if (place) {
      setTimeout(onSuccess, 0, { coords: { ...place, accuracy: 10 }, timestamp: Date.now() });
      return;
    }
    const found = ({ coords, timestamp }: GeolocationPosition) => {
      // The browser's own object can't be copied or kept.
      const { latitude, longitude, accuracy, altitude, altitudeAccuracy, heading, speed } = coords;
      onSuccess({
        coords: { latitude, longitude, accuracy, altitude, altitudeAccuracy, heading, speed },
        timestamp,
      });
    };
    navigator.geolocation.getCurrentPosition(found, onError, options);
  },
};
