// Native implementation of casting, on react-native-google-cast.
import { CastContext } from 'react-native-google-cast';
import { createCast } from './createCast';

export const cast = createCast(CastContext);
