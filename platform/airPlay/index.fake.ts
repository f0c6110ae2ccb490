// Fake AirPlay for tests, which choose the route.
import { createAirPlay, simulateRoute } from './createAirPlay';
import type { AirPlayDevice } from './types';

let speaker: string | undefined;
let reportRoute: ((devices: AirPlayDevice[]) => void) | undefined;

export const airPlay = createAirPlay({
  isAvailable: () => fakeAirPlay.isAvailable,
  watch(report) {
    reportRoute = report;
    report(simulateRoute(speaker));
    return () => {
      reportRoute = undefined;
    };
  },
});

export const fakeAirPlay = {
  isAvailable: true,
  isScanning: () => reportRoute !== undefined,
  /** Sends the sound to the AirPlay speaker of that name; without one, back to the phone. */
  choose(name?: string) {
    speaker = name;
    reportRoute?.(simulateRoute(speaker));
  },
  reset() {
    airPlay.disconnect();
    speaker = undefined;
    fakeAirPlay.isAvailable = true;
  },
};
