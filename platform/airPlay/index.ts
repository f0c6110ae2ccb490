// Native implementation of AirPlay, on the local Expo module in `audio-route/`, which only iOS links.
import { requireOptionalNativeModule } from 'expo';
import { createAirPlay } from './createAirPlay';
import type { AirPlayDevice } from './types';

interface AudioRouteModule {
  getOutputs(): AirPlayDevice[];
  addListener(name: 'onRouteChange', listener: () => void): { remove(): void };
}

const audioRoute = requireOptionalNativeModule<AudioRouteModule>('AudioRoute');

export const airPlay = createAirPlay({
  isAvailable: () => audioRoute !== null,
  watch(report) {
    const reportOutputs = () => report(audioRoute?.getOutputs() ?? []);
    const subscription = audioRoute?.addListener('onRouteChange', reportOutputs);
    reportOutputs();
    return () => subscription?.remove();
  },
});
