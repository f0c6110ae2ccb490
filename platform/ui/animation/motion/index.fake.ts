// Fake animation config: in tests, animations run on the JS driver and follow Jest's clock.
import type { Motion } from './types';

export const motion: Motion = { useNativeDriver: false };
