// Web animation config: there is no native driver, and React Native warns when it is requested.
import type { Motion } from './types';

export const motion: Motion = { useNativeDriver: false };
