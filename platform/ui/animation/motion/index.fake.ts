// In tests animations take their time, by the runner's clock.
import type { Motion } from './types';

export const motion: Motion = { useNativeDriver: false };
