// The core of every Expo app has it; the script's engine has no random numbers that are good enough.
import type { NewUuid } from './types';

export const newUuid: NewUuid = () => globalThis.expo.uuidv4();
