// Native implementation of casting, on react-native-google-cast.
import { createCast } from './createCast';
import { nativeCast } from './nativeCast';

export const cast = createCast(nativeCast);
