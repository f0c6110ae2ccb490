/*
 * On phones, animations that spread this run on the native driver.
 */
import type { Motion } from './types';

export const motion: Motion = { useNativeDriver: true };
