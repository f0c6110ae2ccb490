// Native implementation of AirPlay. No linked module reports the audio route, so the scan is unavailable.
import { createAirPlay } from './createAirPlay';

export const airPlay = createAirPlay({ isAvailable: () => false, watch: () => () => {} });
