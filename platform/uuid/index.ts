// Native implementation of UUIDs, from expo-modules-core; the JS engine has no secure random source.
import type { NewUuid } from './types';

export const newUuid: NewUuid = () => globalThis.expo.uuidv4();
