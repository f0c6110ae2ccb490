// A browser's page has only the script's thread, and the toolkit warns when it is asked for another.
import type { Motion } from './types';

export const motion: Motion = { useNativeDriver: false };
