// Native implementation of AirPlay. Neither expo-audio nor expo-video reports where audio goes.
import { iphone } from '@/platform/native';
import { createAirPlay } from './createAirPlay';

export const airPlay = createAirPlay({
  isAvailable: () => iphone !== null,
  watch(report) {
    const reportOutputs = () => report(iphone?.getOutputs() ?? []);
    const subscription = iphone?.addListener('onRouteChange', reportOutputs);
    reportOutputs();
    return () => subscription?.remove();
  },
});
