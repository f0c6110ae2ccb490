// The scan for audio routes; shared by the native, web and fake implementations.
import type { AirPlay, AirPlayDevice, DeviceConnectedEvent } from './types';

interface AudioRoute {
  isAvailable(): boolean;
  /** Reports the route's outputs now and after each change, until the returned function is called. */
  watch(report: (devices: AirPlayDevice[]) => void): () => void;
}

export function createAirPlay({ isAvailable, watch }: AudioRoute): AirPlay {
  const listeners = new Set<(event: DeviceConnectedEvent) => void>();
  let stopWatching: (() => void) | undefined;
  return {
    isAvailable,
    on(_, listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    startScan() {
      stopWatching?.();
      stopWatching = watch(devices => {
        for (const listener of [...listeners]) listener({ devices });
      });
    },
    disconnect() {
      stopWatching?.();
      stopWatching = undefined;
    },
  };
}

/** The route of a simulated iPhone: the AirPlay speaker of that name, or else its own. */
export const simulateRoute = (speaker?: string): AirPlayDevice[] => [
  speaker ? { deviceName: speaker, portType: 'AirPlay' } : { deviceName: 'iPhone', portType: 'Speaker' },
];
